"""What flies and what stays: pictures of particles, and marks on walls and floors."""

FILES = ["particles", "marks"]
