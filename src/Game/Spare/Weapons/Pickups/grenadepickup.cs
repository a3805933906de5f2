/*
 * Calls Give when a player with a weaponselector walks in; subclasses override it to hand
 * something over.
 */
namespace Ferrowind;

/// Lies about until a player walks into it.
public class grenadepickup : Component
{
    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != Constants.PlayerTag) return;
        if (other.Object.Root.Get<weaponselector>() is { } inventory)
        {
            Give(inventory);
            inventory.PlaySwitchSound();
        }
        // It goes even if the player has no weaponselector.
        Object.Destroy();
    }

    protected virtual void Give(weaponselector inventory) { }
}
