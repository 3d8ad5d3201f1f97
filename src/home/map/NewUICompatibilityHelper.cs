/// <summary>The way into a side track and back.</summary>
[NotBuilt]
public partial class NewUICompatibilityHelper : Component
{
    /// <summary>
    /// Static, so both values outlive the component and are shared. They start at 0, which looks
    /// the same as a stored 0.
    /// </summary>
    public static int TrackIdBeforeBoatOrBriefcaseClick;
    public static int BonusLevelIdBeforeBoatOrBriefcaseClick;

    /// <summary>
    /// May be null; the static members work without it.
    /// </summary>
    public static NewUICompatibilityHelper? Inst { get; protected set; }

    public void ShowChatUI(Dispatcher? sender)
    {
    }

    public void HideChatUI(Dispatcher? sender)
    {
    }

    public static bool IsPregameScreenOpen() => false;

    /// <summary>
    /// Answers true without asking the island, so it does not stand in for
    /// IslandController.IsBriefcaseOpenAllowed.
    /// </summary>
    public static bool IsBriefcaseOpenAllowed() => true;

    public static void SetTrackAndLevelBeforeBoatOrBriefcaseClick()
    {
    }

    public void ResetLorvaneTrackId()
    {
    }

    public void OnClickBoatOrBriefcase(int trackID)
    {
    }

    public void HideClub()
    {
    }

    public void ShowClub()
    {
    }
}
