using System.Collections;

public sealed class LorvaneDialogs : ILorvaneDialogs
{
    // One flow for the whole program, whichever instance began it.
    private static string? curNotEnoughCoinsReason;

    private readonly List<ErrorDialog> errorDialogs = [];
    private ErrorDialogState errorDialogState;
    private bool quitDialogShowing;

    private static IUpdateMgrService UpdateManager => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    private static IGenericDialogManager DialogManager => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    public CoroutineHandle ShowErrorRestartDialog(string msg, string? ignoreBtn, string restartBtn, string title)
    {
        var wanted = string.IsNullOrEmpty(ignoreBtn) ? ErrorDialogState.Fatal : ErrorDialogState.Error;
        if (errorDialogState is ErrorDialogState.Fatal or ErrorDialogState.Unavailable
            || errorDialogState == ErrorDialogState.Error && wanted == ErrorDialogState.Error)
            return CoroutineHandle.COMPLETEDCOROUTINE;
        errorDialogState = wanted;
        var dialog = new ErrorDialog(msg, ignoreBtn, restartBtn, title);
        errorDialogs.Add(dialog);
        return dialog.Handle = (DialogManager.IsViewAvailable ? Open(dialog) : null) ?? UpdateManager.StartSequence(OpenOnceThereIsAView(dialog));
    }

    /// <summary>Takes a dialog back without an answer: it restarts nothing, and others may be shown again.</summary>
    public void HideErrorRestartDialog(ref CoroutineHandle? handle)
    {
        var sought = handle;
        handle = null;
        // Whoever was refused a dialog holds a handle that is none of ours.
        if (errorDialogs.Find(one => one.Handle == sought) is not { } dialog)
            return;
        Close(dialog);
        errorDialogState = ErrorDialogState.Available;
        if (dialog.Shown != null)
            DialogManager.HideSpecificDialog(dialog.Shown);
        if (dialog.Shown != sought)
            sought!.Stop();
    }

    public void SetErrorDialogState(ErrorDialogState state) => errorDialogState = state;

    public void ShowAssetDownloadErrorRestartDialog(string? ignoreBtn, string debugMsg)
    {
        HOKU.Warn(debugMsg, HOKU.Topic.RESTART);
        ShowErrorRestartDialog("error_assetdownload_msg", ignoreBtn, "error_restart", "error");
    }

    public void ShowNotEnoughCoinsDialog(string reason) => UpdateManager.StartSequence(DoShowNotEnoughCoins(reason));

    public void TryShowQuitDialog()
    {
        // Without a view nobody would ever call back, and Back would be dead.
        if (quitDialogShowing || !DialogManager.IsViewAvailable)
            return;
        quitDialogShowing = true;
        QuitGame.QuitGameDialog(() => quitDialogShowing = false);
    }

    public static void ShowNoIAPDialog() => UpdateManager.StartSequence(DoShowNoIAPDialog());

    private IEnumerator OpenOnceThereIsAView(ErrorDialog dialog)
    {
        while (!DialogManager.IsViewAvailable)
            yield return null;
        yield return Open(dialog);
    }

    private CoroutineHandle? Open(ErrorDialog dialog)
    {
        DownloadProgressTracker.Show();
        dialog.IsProgressShown = true;
        return dialog.Shown = string.IsNullOrEmpty(dialog.IgnoreButton)
            ? DialogManager.Alert(dialog.Title, dialog.Message, dialog.RestartButton, () => Answer(dialog, true))
            : DialogManager.Confirm(dialog.Title, dialog.Message, dialog.RestartButton, dialog.IgnoreButton,
                restart => Answer(dialog, restart), type_: DialogType.ALERT);
    }

    private void Answer(ErrorDialog dialog, bool restart)
    {
        // A dialog that was taken back still reports its end.
        if (!Close(dialog))
            return;
        if (restart)
            Lorvane.RestartApp();
        else
            errorDialogState = ErrorDialogState.Available;
    }

    private bool Close(ErrorDialog dialog)
    {
        if (!errorDialogs.Remove(dialog))
            return false;
        if (dialog.IsProgressShown)
            DownloadProgressTracker.Hide();
        return true;
    }

    private static IEnumerator DoShowNotEnoughCoins(string reason)
    {
        if (curNotEnoughCoinsReason != null)
            yield break;
        curNotEnoughCoinsReason = reason;
        yield return new RunAfterCurrentCoroutine(static _ => curNotEnoughCoinsReason = null);
        var campaign = DIPSCfg.Inst?.Trigger(DIPSTriggerType.OUT_OF_COINS, "", "", true, null);
        if (campaign?.coroutine is { } running)
            yield return running;
        if (campaign is { userClickedCancel: true })
            yield break;
        DialogManager.Alert("ran_out_of_coins_title", "ran_out_of_coins", "ok", static () => CoinsPurchaseUI.Inst.OrNull()?.ShowCoins());
    }

    private static IEnumerator DoShowNoIAPDialog()
    {
        var pressed = false;
        DialogManager.Alert("Purchasing Not Available",
            "Purchasing is currently not available. Please check your internet connection and verify that you are signed into your Google account.",
            "OK", () => pressed = true);
        while (!pressed)
            yield return null;
    }

    private sealed class ErrorDialog(string message, string? ignoreButton, string restartButton, string title)
    {
        public string Message { get; } = message;

        public string? IgnoreButton { get; } = ignoreButton;

        public string RestartButton { get; } = restartButton;

        public string Title { get; } = title;

        /// <summary>What the caller holds: the dialog itself, or the wait for a view to show it on.</summary>
        public CoroutineHandle? Handle { get; set; }

        public CoroutineHandle? Shown { get; set; }

        public bool IsProgressShown { get; set; }
    }
}
