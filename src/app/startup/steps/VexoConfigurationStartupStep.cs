using System.Collections;

/// <summary>Holds the start-up until the server's configuration of the app is here.</summary>
public sealed class VexoConfigurationStartupStep(VexoConfigurationSetup.IConfigurationDownloader downloader, LorvaneSessionMonitor sessionMonitor)
    : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        yield return Locator.Inst.GetRequiredService<IUpdateMgrService>()
            .StartSequence(new VexoConfigurationSetup(downloader, sessionMonitor).Execute());
    }
}
