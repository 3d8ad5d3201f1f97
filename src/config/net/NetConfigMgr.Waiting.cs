using System.Collections;

namespace Jorn.V1_1.Networking;

public sealed partial class NetConfigMgr
{
    private const float Patience = 5;
    private const int OldTermsVersion = 2;

    public CoroutineHandle WaitForConfig<T>(bool allowUsingCachedConfig, bool canShowTimeoutPopup) where T : BaseNetConfig, new() =>
        updateMgr.StartSequence(DoWaitForConfig(GetConfiguration<T>(), allowUsingCachedConfig, canShowTimeoutPopup));

    /// <summary>Consents to old terms have to be asked for anew, which only the backend can say.</summary>
    private static bool IsCurrent(BaseNetConfig section) => section is not PrivacyNetConfig { VersionOfTermsAndPrivacyPolicy: <= OldTermsVersion };

    private IEnumerator DoWaitForConfig(BaseNetConfig section, bool allowUsingCachedConfig, bool canShowTimeoutPopup)
    {
        if (section.ConfiguredState == ConfiguredState.ServerValues
            || section.ConfiguredState == ConfiguredState.CachedValues && allowUsingCachedConfig && IsCurrent(section))
            yield break;
        var dialogs = canShowTimeoutPopup ? Locator.Inst.GetRequiredService<IGenericDialogManager>() : null;
        CoroutineHandle? alert = null;
        var key = "nointernet_welcome1";
        for (var waited = 0f; section.NetworkState != NetConfigState.Finalized; waited += Clock.Delta)
        {
            // The next try may hang, and the game goes on with what it has. Only the backend can say what the player has to consent to.
            if (waited > Patience && isAlone && section is not PrivacyNetConfig)
                break;
            if (alert is { IsDone: true })
                (alert, waited) = (null, 0);
            if (waited > Patience && alert == null && !isAlone && dialogs is { IsViewAvailable: true })
            {
                alert = dialogs.Alert(key + "_title", key + "_message", "ok");
                key = "nointernet_welcome2";
            }
            yield return null;
        }
        if (alert != null)
            dialogs!.HideSpecificDialog(alert);
    }
}
