/// <summary>Shows the older application's messages in the game's own dialogs.</summary>
public sealed class DialogMessageService : IMessageService
{
    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    public void ShowMessage(string title, string message) =>
        Dialogs.Alert(Validation.CheckString(title, nameof(title)), Validation.CheckString(message, nameof(message)));

    public void ShowError(string title, string message)
    {
        VexoApplication.LogError($"{title}: {message}");
        ShowMessage(title, message);
    }

    public void QueryYesNo(string title, string message, Action<bool> answer) => QueryCustom(title, message, "No", "Yes", answer);

    public void QueryOkCancel(string title, string message, Action<bool> answer) => QueryCustom(title, message, "Cancel", "OK", answer);

    public void QueryAllow(string title, string message, Action<bool> answer) => QueryCustom(title, message, "Don't Allow", "Allow", answer);

    public void QueryCustom(string title, string message, string noText, string yesText, Action<bool> answer) =>
        Dialogs.Confirm(Validation.CheckString(title, nameof(title)), Validation.CheckString(message, nameof(message)), yesText, noText, answer);
}
