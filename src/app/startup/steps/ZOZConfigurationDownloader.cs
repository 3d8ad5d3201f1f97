using System.Collections;

/// <summary>Waits for the answer to the request that the network's start has sent. Values of an earlier run don't count.</summary>
public sealed class ZOZConfigurationDownloader(IVexoApplicationConfigNetConfig applicationConfig) : VexoConfigurationSetup.IConfigurationDownloader
{
    public IEnumerator Download(VexoConfigurationTimeoutDialog timeoutDialog, Action<IVexoApplicationConfigNetConfig> success)
    {
        while (applicationConfig.ConfiguredState != ConfiguredState.ServerValues)
        {
            yield return null;
            timeoutDialog.ShowIfTimedOut();
        }
        success(applicationConfig);
    }
}
