/// <summary>Shows the older application's messages in the game's own dialogs.</summary>
public sealed class DialogMessageService : IMessageService
{
    public void ShowMessage(string title, string message) => Locator.Inst.GetRequiredService<IGenericDialogManager>()
        .Alert(Validation.CheckString(title, nameof(title)), Validation.CheckString(message, nameof(message)));
}
