/// <summary>
/// Declares the service that answers whether the language dialog should be active.
/// </summary>
[GameService]
public interface ILanguageSelectionDialogViewController
{
    bool ShouldBeActive();
}

[NotBuilt]
public partial class LanguageSelectionDialogView : Component
{
    public static void ShowDialog()
    {
    }
}
