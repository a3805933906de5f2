"""What the soldiers do. A pose function gets a Pose and the clip's time 0..1; feet and hands are targets, the solver bends knees and elbows."""
