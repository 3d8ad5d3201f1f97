/// <summary>Opens the way to the backend and asks for the app's configuration, again each time the player gets past the consents.</summary>
public sealed class SSInitializeNetwork(
    IIntegratedNetwork integratedNetwork,
    Func<INetConfigMgr> netConfigMgr,
    Func<NetConfigurationAdapter> netConfigurationAdapter,
    Func<ICurrentTimeService> currentTimeService,
    Func<IPrivacyFlowStatus> privacyFlowStatus) : InstantStep
{
    protected override void Run()
    {
        integratedNetwork.Initialize();
        var configuration = netConfigMgr();
        configuration.RefreshConfiguration();
        netConfigurationAdapter().Initialize();
        currentTimeService().Initialize();
        privacyFlowStatus().OnPastPrivacyFlow += configuration.RefreshConfiguration;
    }
}
