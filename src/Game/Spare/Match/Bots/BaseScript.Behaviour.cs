/*
 * Gives the bot script an alert speed, 6 unless set otherwise.
 */
namespace Ferrowind;

public sealed partial class BaseScript
{
    public float alertSpeed = 6;
}
