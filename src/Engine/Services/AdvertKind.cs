namespace Ferrowind.Engine.Services;

/// One that pays the player for watching it to the end, and one that doesn't.
public enum AdvertKind { Rewarded, Interstitial }
