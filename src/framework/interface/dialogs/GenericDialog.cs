/// <summary>The dialog that older scenes hold on its own.</summary>
public class GenericDialog : GenericDialogInstance
{
    /// <summary>A shortcut to the service, while there are dialogs to show.</summary>
    public static IGenericDialogManager? Inst =>
        Locator.Inst.GetService<IGenericDialogManager>() is { IsViewAvailable: true } service ? service : null;
}
