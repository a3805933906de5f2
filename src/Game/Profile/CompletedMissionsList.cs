namespace Ferrowind;

/// The best stars of each completed mission, in the order of completion.
public sealed class CompletedMissionsList : CustomDictionaryInt;
