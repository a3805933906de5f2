namespace Ferrowind;

/// How an icon of the map draws attention.
public enum ItemEffect { Pulsing, Fade, None }
