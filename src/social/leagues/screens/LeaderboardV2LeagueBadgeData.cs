/// <summary>The islands that stand for the leagues.</summary>
public class LeaderboardV2LeagueBadgeData : Component
{
    public Badge[] badges = [];

    /// <summary>Behind the player's own league.</summary>
    public Color hightlight = Color.white;

    public static LeaderboardV2LeagueBadgeData? Inst { get; private set; }

    public Badge? GetBadgeData(string? id) => Array.Find(badges, one => one.id == id);

    /// <summary>Places a league's island, and writes its name; a league that nobody knows leaves both as they are.</summary>
    /// <returns>The island, or null.</returns>
    public static GameObject? Show(string? leagueId, Transform? root, Label? name)
    {
        if (LeaderboardV2EventDB.Inst?.GetLeagueInfoById(leagueId) is not { } info)
            return null;
        name.OrNull()?.Text = NameOf(info);
        if (Inst.OrNull()?.GetBadgeData(info.leagueIcon)?.badge is not { } template || !root.Exists())
        {
            HOKU.Error("[LB V2] Cannot find badgeData: " + info.leagueIcon, HOKU.Topic.LEADERBOARD_V2);
            return null;
        }
        var made = Instantiate(template, root);
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        return made;
    }

    public static string NameOf(LeaderboardV2LeagueInfo info) => Text.Inst.TranslateIfContains(info.leagueName + "_label");

    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    protected override void OnDestroyed() => Inst = Inst == this ? null : Inst;

    [Serializable]
    public class Badge
    {
        public string id = "";
        public GameObject? badge;
        public Color badgeColor = Color.white;
    }
}
