/// <summary>For developers: tells which button of a scene was clicked.</summary>
public class TestBetterButtonScene : Component
{
    public Label? groupButtonText;
    public Label? individualButtonText;
    public BetterButtonComponent? individualButton1;

    /// <summary>
    /// The group handlers share one label, so it shows just the latest click among them.
    /// </summary>
    public void OnClickedGroupButton1() => Tell(groupButtonText, "Grp Btn 1 Clicked");

    public void OnClickedGroupButton2() => Tell(groupButtonText, "Grp Btn 2 Clicked");

    public void OnClickedGroupButton3() => Tell(groupButtonText, "Grp Btn 3 Clicked");

    public void OnClickedGroupButton4() => Tell(groupButtonText, "Grp Btn 4 Clicked");

    public void OnClickedIndividualButton1() => Tell(individualButtonText, "Ind Btn 1 Clicked");

    public void OnClickedIndividualButton2() => Tell(individualButtonText, "Ind Btn 2 Clicked");

    /// <summary>
    /// Hands over a localization key, not the text to show, and does nothing while no button is
    /// assigned.
    /// </summary>
    public void ChangeIndividualButton1Text() => individualButton1.OrNull()?.ChangeTextBasedUponLocalizationKey("volcano_title");

    /// <summary>
    /// A label that is not assigned is passed over, so a scene may leave either one out.
    /// </summary>
    private static void Tell(Label? label, string text) => label.OrNull()?.Text = text;
}
