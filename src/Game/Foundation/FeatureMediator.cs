namespace Ferrowind;

/// Joins a feature to the one component of its object that speaks a network for it, its twin. Offline there is none.
public abstract class FeatureMediator<T> where T : class
{
    protected FeatureMediator(T feature)
    {
        Feature = feature;
        foreach (var participant in InterfaceHelper.GetInterfaceComponents<T>((Component)(object)feature) ?? [])
        {
            Join(participant);
            if (!ReferenceEquals(participant, feature)) Twin = participant;
        }
    }

    protected T Feature { get; }
    protected T? Twin { get; }

    /// Gives the participant this mediator.
    protected abstract void Join(T participant);
}
