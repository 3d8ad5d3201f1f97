using System.Collections;
using Vexo.Api;

/// <summary>Makes the older application object and gives it the services that older parts look for. Those that are there stay.</summary>
public sealed class CreateLorvaneAppStartupStep : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        Locator.Inst.GetRequiredService<VexoApplication>();
        AddServiceIfNotAlreadyRegistered<ITimerEventService>(static () => new TimerEventService("default"));
        AddServiceIfNotAlreadyRegistered<ICoroutineService>(static () => new CoroutineService());
        AddServiceIfNotAlreadyRegistered<ISceneManager>(static () => new Vexo.Api.SceneManager(Locator.Inst.GetRequiredService<ICoroutineService>()));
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
