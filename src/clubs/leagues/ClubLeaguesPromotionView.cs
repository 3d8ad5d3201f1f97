/// <summary>Tells at the beginning of a season whether the club has risen, fallen or stayed.</summary>
[CanUnloadPrefabInstance]
public class ClubLeaguesPromotionView : LeagueChangeScreen
{
    public const int TOP_LEAGUE_ID = 6;

    public static ClubLeaguesPromotionView? Inst => Sole<ClubLeaguesPromotionView>.Inst;

    protected override string BackButtonContext => "ClubLeaguesPromotionUI";

    protected override float LookBack => 1;

    public static ClubLeaguesNewSeasonStatus StatusOf(int prevLeagueId, int newLeagueId) => newLeagueId.CompareTo(prevLeagueId) switch
    {
        > 0 => ClubLeaguesNewSeasonStatus.PROMOTE,
        < 0 => ClubLeaguesNewSeasonStatus.DEMOTE,
        _ => newLeagueId == TOP_LEAGUE_ID ? ClubLeaguesNewSeasonStatus.STAY_TOP : ClubLeaguesNewSeasonStatus.STAY,
    };

    public void Init(int prevLeagueId, int newLeagueId)
    {
        var status = StatusOf(prevLeagueId, newLeagueId);
        prevBadgeObj = ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(badgeRoot, prevLeagueId);
        newBadgeObj = ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(badgeRoot, newLeagueId);
        leagueNameText!.Text = ClubLeaguesConfigDB.Inst!.GetLeagueName(prevLeagueId);
        Show($"club_leagues_newSeason_{status}_title", $"club_leagues_newSeason_{status}_body", newLeagueId.CompareTo(prevLeagueId),
            ClubLeaguesConfigDB.Inst.GetLeagueName(newLeagueId));
        ClubLeaguesAnalytics.SendLeagueMovementEvent(status, prevLeagueId, newLeagueId);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubLeaguesPromotionView>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubLeaguesPromotionView>.Leave(this);
    }
}
