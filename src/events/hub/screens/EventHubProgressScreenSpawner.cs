using System.Globalization;

public interface IEventHubProgressScreenSpawner
{
    void LoadAndCall(Action<EventHubProgressView?> afterLoadOrFailure, bool callOnFailure, bool showActivityIndicator);
}

/// <summary>Loads the screen of the events' progress in the version that the configuration asks for.</summary>
public class EventHubProgressScreenSpawner : Component, IEventHubProgressScreenSpawner
{
    /// <summary>The first is version 1.</summary>
    public PrefabInstance[] versions = [];

    private IServiceContainer? _serviceContainer;

    public void LoadAndCall(Action<EventHubProgressView?> afterLoadOrFailure, bool callOnFailure, bool showActivityIndicator)
    {
        if (GetPrefabInstance(Locator.Inst.GetRequiredService<IEventHubFeatureConfig>().GetProgressScreenVersion()) is not { } loader)
        {
            HOKU.Error("Unable to show EventHubProgressView, version == null !!!!!", HOKU.Topic.EVENT_HUB);
            if (callOnFailure)
                afterLoadOrFailure(null);
            return;
        }
        EventHubProgressView.LoadAndCall(loader, afterLoadOrFailure, callOnFailure, showActivityIndicator);
    }

    protected override void OnCreated()
    {
        _serviceContainer = Locator.Inst.GetRequiredService<IServiceContainer>();
        _serviceContainer.AddService<IEventHubProgressScreenSpawner>(this);
    }

    protected override void OnDestroyed() => _serviceContainer?.RemoveService<IEventHubProgressScreenSpawner>();

    private PrefabInstance? GetPrefabInstance(int version)
    {
        if (versions.Length == 0)
            return null;
        if (version >= 1 && version <= versions.Length)
            return versions[version - 1];
        HOKU.Error("Illegal version for EventHubProgressScreen: ", HOKU.Topic.EVENT_HUB, version.ToString(CultureInfo.InvariantCulture));
        return versions[0];
    }
}
