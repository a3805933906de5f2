namespace Ferrowind;

public enum TwoXClaimType { missionComplete, levelUpgrade, roundComplete }
