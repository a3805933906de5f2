/*
 * Notes the trigger and contact calls that its object gets, so that tests can read them as text,
 * and hands entries and contacts on to a test's own callback.
 */
using Ferrowind.Engine.Physics;

namespace Ferrowind.Tests.Physics;

/// Writes down what its object touches.
sealed class Witness : Component
{
    /// <summary>
    /// An entry is written with a +, a leaving with a -, a contact as the bare name.
    /// </summary>
    public readonly List<string> Seen = [];
    public readonly List<Contact> Contacts = [];
    public Action<Collider>? Entered;
    public Action<Contact>? Touched;

    /// What has been seen since the last call, without the stays.
    public string Read()
    {
        // Only Seen is emptied; Contacts and Stays go on growing.
        string all = string.Join(", ", Seen);
        Seen.Clear();
        return all;
    }

    public int Stays { get; private set; }

    protected override void OnTriggerEnter(Collider other)
    {
        // Noted before the callback, which may switch the object off.
        Seen.Add($"+{other.Name}");
        Entered?.Invoke(other);
    }

    protected override void OnTriggerStay(Collider other) => Stays++;

    protected override void OnTriggerExit(Collider other) => Seen.Add($"-{other.Name}");

    protected override void OnContact(Contact contact)
    {
        Seen.Add(contact.Other.Name);
        Contacts.Add(contact);
        Touched?.Invoke(contact);
    }
}
