namespace Ferrowind;

public enum HoldPose { Normal, Aimed, Retracted }
