/*
 * Initializes the configuration adapter and Firebase, fires the login scene event and registers
 * the purchase listener, all in one frame; the login animations start in a later one.
 */
using System.Collections;

/// <summary>Brings the login scene in, and a frame later its title.</summary>
public sealed class MiscCoreStartupStep : StartupStep
{
    /// <summary>
    /// Set after the last call of DoCoreSetup, so an exception in any of them leaves it false.
    /// </summary>
    public bool IsDoneWithCoreSetup { get; private set; }

    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        DoCoreSetup(startupServiceBridge);
        yield return null;
        startupServiceBridge.StartLoginAnimations();
    }

    private void DoCoreSetup(IStartupServiceBridge bridge)
    {
        Locator.Inst.GetRequiredService<NetConfigurationAdapter>().Initialize();
        Locator.Inst.GetRequiredService<IFirebaseService>().Initialize();
        bridge.FireEventLoginMainLoadingLoginScene();
        LorvaneWorldPurchaseDialog.RegisterPendingPurchaseListener();
        IsDoneWithCoreSetup = true;
    }
}
