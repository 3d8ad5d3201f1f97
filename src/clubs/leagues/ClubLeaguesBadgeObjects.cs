/// <summary>The badges and colours of the clubs' leagues, the lowest first.</summary>
public class ClubLeaguesBadgeObjects : Component
{
    public ClubLeagueBadge[] badges = [];

    public static ClubLeaguesBadgeObjects? Inst { get; private set; }

    /// <summary>
    /// The id is the index into badges; a negative or too large one gives null instead of throwing.
    /// </summary>
    public ClubLeagueBadge? GetBadgeData(int id) => badges.ElementAtOrDefault(id);

    protected override void OnCreated()
    {
        // The first one created keeps the place; a later one is only logged and its badges are not
        // used through Inst.
        if (Inst.Exists())
            HOKU.Error("Duplicate ClubLeaguesBadgeObjects created!", HOKU.Topic.CLUB_LEAGUES);
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        // Only the holder clears the place, so destroying a duplicate leaves the first one
        // reachable.
        if (Inst == this)
            Inst = null;
    }

    public class ClubLeagueBadge
    {
        public GameObject? prefab;
        public Color badgeColor = Color.white;

        public static GameObject? CreatePrefabAtLocation(Transform? location, int leagueId)
        {
            // No instance and an unknown league end in the same error, before the location is
            // looked at.
            if (Inst?.GetBadgeData(leagueId) is not { } badge)
                HOKU.Error("Failed to find club leage badge data for league:", HOKU.Topic.CLUB_LEAGUES, "leagueId = " + leagueId);
            else if (location.Exists())
                return badge.CreatePrefabAtLocation(location);
            else
                HOKU.Error("Failed to load badge prefab because location was null", HOKU.Topic.CLUB_LEAGUES, "leagueId = " + leagueId);
            return null;
        }

        /// <summary>
        /// A badge without a prefab gives null with no log, unlike the failures in the static
        /// overload.
        /// </summary>
        public GameObject? CreatePrefabAtLocation(Transform location) => prefab.Exists() ? Instantiate(prefab, location, false) : null;
    }
}
