namespace Ferrowind;

/// Where the rooms are in which one plays online.
public enum CloudRegionCode { eu, us, asia, jp, none, au, usw, sa, cae, kr, @in, ru, rue }
