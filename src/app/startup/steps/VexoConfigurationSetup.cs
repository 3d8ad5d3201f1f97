/*
 * Runs the start-up wait for the application's configuration: Execute drives the injected
 * downloader, registers its result as a service, passes the time-out to the session monitor, and
 * only then raises the static IsConfigReady.
 */
using System.Collections;

/// <summary>Waits for the configuration, publishes it and takes the session's time-out from it.</summary>
public sealed class VexoConfigurationSetup(VexoConfigurationSetup.IConfigurationDownloader downloader, LorvaneSessionMonitor sessionMonitor)
{
    public interface IConfigurationDownloader
    {
        IEnumerator Download(VexoConfigurationTimeoutDialog timeoutDialog, Action<IVexoApplicationConfigNetConfig> success);
    }

    public static bool IsConfigReady { get; private set; }

    public IEnumerator Execute()
    {
        IsConfigReady = false;
        IVexoApplicationConfigNetConfig? downloadedConfig = null;
        var timeoutDialog = new VexoConfigurationTimeoutDialog();
        yield return downloader.Download(timeoutDialog, config => downloadedConfig = config);
        // ZOZConfigurationDownloader only shows the dialog, so one still open when the answer
        // comes has to be closed here.
        if (timeoutDialog.IsShowing())
            timeoutDialog.Hide();
        // The downloader must call success before its routine ends. Otherwise this is still null,
        // and reading SessionTimeout throws before the ready flag is reached.
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService<IVexoConfiguration>(downloadedConfig!);
        sessionMonitor.SetSessionTimeout(downloadedConfig!.SessionTimeout);
        IsConfigReady = true;
    }
}
