/// <summary>The way into a side track and back, and what older screens want to know of the home screen.</summary>
public partial class NewUICompatibilityHelper : Component
{
    /// <summary>Screens that gave way to another one, the last on top.</summary>
    private readonly Stack<object?> fromContexts = new();

    public static NewUICompatibilityHelper? Inst { get; protected set; }

    /// <summary>The map keeps its place while levels beside it are played.</summary>
    public static int TrackIdBeforeBoatOrBriefcaseClick => Lorvane.Inst.OrNull()?.LastPlayedTrack ?? PlayfieldDataDB.MAIN_TRACK_ID;

    public static int BonusLevelIdBeforeBoatOrBriefcaseClick => Lorvane.Inst.OrNull()?.LastPlayedLevel ?? 1;

    public void ShowChatUI(Dispatcher? sender) => ChatManager.Inst.TryShow();

    public void HideChatUI(Dispatcher? sender) => ChatManager.Inst.TryHide();

    public static bool IsPregameScreenOpen() => LorvanePreGame.Inst.OrNull()?.IsShowing() == true;

    public static bool IsBriefcaseOpenAllowed() => Lorvane.Inst.OrNull()?.IsMapShowing() != true
        || IslandController.CurrentController is not { } island || !island.Exists() || island.IsBriefcaseOpenAllowed();

    /// <summary>The next level is that of the map again. Behind the last island the map finds its own.</summary>
    public void ResetLorvaneTrackId()
    {
        if (!Services.Of<IEndOfWorldManager>().IsShowingMainView())
            Services.Of<ILorvaneApp>().SetLevelToBeLoaded(TrackIdBeforeBoatOrBriefcaseClick, BonusLevelIdBeforeBoatOrBriefcaseClick, false, false,
                Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
    }

    public void OnClickBoatOrBriefcase(int trackID)
    {
        if (!IsBriefcaseOpenAllowed())
            return;
        if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(trackID) is not { } track)
            return;
        if (track.IsUnlocked())
        {
            track.BonusOpened();
            Lorvane.TrackId = trackID;
            Lorvane.SetBonusLevel(1);
            if (!PlayfieldDataDB.IsMapTrack(trackID))
                NewBonusCaseController.LoadAndCall(cases => cases.OrNull()?.TryShow(new BonusCaseShowConfig { trackId = trackID, enablePageButtons = true }), false, false);
        }
        else
            track.ShowLockedMessage();
    }

    public void HideClub()
    {
        ClubMainScreenController.SafeHide();
        fromContexts.Push(ClubMainScreenView.Inst);
    }

    public void ShowClub()
    {
        if (!fromContexts.TryPeek(out var top) || top is not ClubMainScreenView club || !club.Exists())
            return;
        club.Show();
        fromContexts.Pop();
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
            Log.Warning("There is already an instance of NewUICompatibilityHelper!", this);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
