/// <summary>The dialogs that any feature may need: errors with a restart, missing coins, quitting.</summary>
public interface ILorvaneDialogs
{
    /// <summary>Without an ignore button only a restart is left.</summary>
    CoroutineHandle ShowErrorRestartDialog(string msg, string? ignoreBtn, string restartBtn, string title);

    void HideErrorRestartDialog(ref CoroutineHandle? handle);

    void ShowNotEnoughCoinsDialog(string reason);

    void TryShowQuitDialog();

    void SetErrorDialogState(ErrorDialogState state);
}

public enum ErrorDialogState
{
    Available,

    /// <summary>The player may go on without a restart.</summary>
    Error,
    Fatal,

    /// <summary>The game is restarting already.</summary>
    Unavailable,
}
