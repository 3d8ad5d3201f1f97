using System.Collections;

/// <summary>Waits for the answer to the request that the network's start has sent. Values of an earlier run count only when there is none.</summary>
public sealed class ZOZConfigurationDownloader(IVexoApplicationConfigNetConfig applicationConfig) : VexoConfigurationSetup.IConfigurationDownloader
{
    public IEnumerator Download(VexoConfigurationTimeoutDialog timeoutDialog, Action<IVexoApplicationConfigNetConfig> success)
    {
        while (applicationConfig.NetworkState != NetConfigState.Finalized)
        {
            yield return null;
            timeoutDialog.ShowIfTimedOut();
        }
        success(applicationConfig);
    }
}
