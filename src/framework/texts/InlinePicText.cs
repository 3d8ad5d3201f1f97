/// <summary>Pictures within a text, and letters that come one by one.</summary>
[NotBuilt]
public partial class InlinePicText : Component
{
    public static void DrawLocalizedText(Label textUI, string originalText, float timeBetweenChars = 0) => textUI.Text = originalText;
}
