/// <summary>All leagues of clubs side by side, with what the first of each gets.</summary>
[CanUnloadPrefabInstance]
public class ClubLeaguesInfoView : UIBaseController
{
    public GameObject? ListItemPrefab;
    public Transform? Content;
    public ScrollView? ScrollArea;

    public static ClubLeaguesInfoView? Inst => Sole<ClubLeaguesInfoView>.Inst;

    protected override string BackButtonContext => "ClubLeaguesInfoUI";

    /// <summary>
    /// Without a config this is 0, which leaves the list empty and the scroll position alone.
    /// </summary>
    private static int NumLeagues => ClubLeaguesConfigDB.Inst?.leagues?.Length ?? 0;

    /// <summary>
    /// Taken from what the player last saw, not from the running season; with nothing saved it is
    /// 0, the lowest league.
    /// </summary>
    private static int UserLeagueId => PlayerData.GetPlayerData().clubLeaguesPlayerData?.lastKnownLeagueId ?? 0;

    public static void LoadAndCall(Action<ClubLeaguesInfoView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubLeaguesInfoView>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubLeaguesInfoView>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubLeaguesInfoView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        ClubLeaguesAnalytics.SendShowInfoEvent();
        // The view can be shown again, so old rows go first; the copy keeps the loop independent
        // of changes to the children.
        foreach (var old in Content!.Children.ToList())
            Destroy(old.GameObject);
        for (var league = 0; league < NumLeagues; league++)
            Instantiate(ListItemPrefab!, Content, false).GetComponent<ClubLeaguesInfoItemView>()?.Init(league, league == UserLeagueId);
    }

    /// <summary>The player's own league comes into view.</summary>
    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        // Spreads the leagues evenly from 0 to 1: of 5, league 2 gives 2 / 4 = 0.5 and league 4
        // gives 1. A single league would divide by zero, and without the cast all but the last
        // would give 0.
        if (NumLeagues > 1)
            ScrollArea!.HorizontalNormalizedPosition = (float)UserLeagueId / (NumLeagues - 1);
    }
}
