namespace Ferrowind;

/// A map of the profile: its changes go to the player's account, too.
public sealed class IntValuedDictionary : CustomDictionaryInt
{
    protected override void OnChanged() => DataManager.Instance.OnDataChanged();
}
