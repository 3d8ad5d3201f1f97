using System.Collections;

/// <summary>Makes the older application object and gives it the services that older parts look for. Those that are there stay.</summary>
[NotBuilt("timer events, routines and scenes of the older application")]
public sealed class CreateLorvaneAppStartupStep : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        Locator.Inst.GetRequiredService<VexoApplication>();
        AddServiceIfNotAlreadyRegistered<IMessageService>(static () => new DialogMessageService());
        AddServiceIfNotAlreadyRegistered<IHubLevelDescriptorService>(static () => new LorvaneHubLevelDescriptorService());
        yield return null;
    }

    /// <summary>The application object shares the locator's services.</summary>
    private static void AddServiceIfNotAlreadyRegistered<T>(Func<T> creator) where T : class
    {
        var container = Locator.Inst.GetRequiredService<IServiceContainer>();
        if (!container.HasServiceInstance(typeof(T)))
            container.AddService(creator());
    }
}
