/// <summary>Clubs, their places, and what they sail for.</summary>
public sealed partial class ClubRaceSolitaireGameUIManager
{
    public bool PlayerIsInAClub() => ClubId.Length > 0;

    public DateTime? GetPlayerClubJoinedDateTime() => clubService.GetPlayerClubJoinedDateTime();

    public void GetClubMemberAsync(bool forceFetch, Action<bool>? done) => clubService.GetClubMemberAsync(forceFetch, done);

    public bool HasCrossedFinishLine(ClubRaceClub club) => data.HasCrossedFinishLine(club);

    public ClubRaceClub? GetMyClub() => IsInClub("null") ? data.GetClub(ClubId) : null;

    public ClubRaceClub? GetClubById(string? clubId) => data.GetClub(clubId);

    public ClubRaceClubState GetClubRaceClubState() => data.GetClub(ClubId)?.state ?? ClubRaceClubState.NONE;

    public int GetClubRank(string clubId) => GetClubRank(GetClubById(clubId));

    public int GetClubRank(ClubRaceClub? club) =>
        club == null ? 0 : club.rank > 0 ? club.rank : GetAllClubs().FindIndex(one => one.clubId == club.clubId) + 1;

    public List<ClubRaceClub> GetAllClubs() => IsInClub("an empty list") ? [.. data.GetClubs().Order()] : [];

    public List<ClubRaceParticipant> GetAllMembers() => [.. GetAllMembersDict().Values];

    public Dictionary<string, ClubRaceParticipant> GetAllMembersDict() => IsInClub("an empty list", nameof(GetAllMembers)) ? data.GetParticipants() : [];

    public ClubRaceParticipant? GetParticipant() => data.GetParticipant();

    public int TravelPointsBetweenTrackPoints(float trackDistanceA, float trackDistanceB) =>
        track.TravelPointsBetweenTrackPoints(data.GetTrack(), trackDistanceA, trackDistanceB);

    public int TravelPointsFromBoat(float trackDistance)
    {
        if (GetMyClub() is { } club)
            return TravelPointsBetweenTrackPoints(club.progressDistance, trackDistance);
        Complain("has a null club, returning zero");
        return 0;
    }

    public int participantsTotalTravelPoints()
    {
        if (GetClubRace() is { } race)
            return race.participants.Values.Sum(static one => (int)one.travelPoints);
        Complain("has a null race, returning zero");
        return 0;
    }

    public int BoatTotalTravelPoints(ClubRaceClub? club)
    {
        if (club != null)
            return TravelPointsBetweenTrackPoints(0, club.progressDistance);
        Complain("has a null club, returning zero");
        return 0;
    }

    public int BoatTotalDefensePoints(ClubRaceClub? club)
    {
        if (club != null)
            return (int)club.defensePoints;
        Complain("has a null club, returning zero");
        return 0;
    }

    public int GetClubRewardTier()
    {
        if (GetClubRace() is not { } race)
            return 1;
        var count = race.participants.Count;
        if (race.rewardConfigs.Find(one => one.minParticipants <= count && count <= one.maxParticipants) is { } config)
            return config.tier;
        HOKU.Error("GetClubRewardTier() can't find the tierConfig", HOKU.Topic.CLUB_RACE);
        return 1;
    }

    public ClubRaceRewardTierConfig? GetRewardTierConfig(int tier) => GetClubRace()?.rewardConfigs.Find(one => one.tier == tier);

    public string? GetRewardIdByIndex(int rank) => data.GetTrack()?.giftBoxIds.ElementAtOrDefault(rank);

    public string? GetConsolationReward() => data.GetTrack()?.consolationGiftBoxId;

    public IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId) => activities.GetClubsMostRecentRaceActivity(clubId);

    public IClubRaceActivity? TryGetMostRecentRaceActivityOfCurrentParticipant() => data.TryGetMostRecentRaceActivityOfParticipant(GetParticipant());

    public List<ClubRaceActivity> GetClubsRecentRaceActivities(string clubId, int howMany) => activities.GetClubsRecentRaceActivities(clubId, howMany);

    private bool IsInClub(string answer, [System.Runtime.CompilerServices.CallerMemberName] string operation = "")
    {
        if (!PlayerIsInAClub())
            Complain($"player is not in a club, returning {answer}", null, operation);
        return PlayerIsInAClub();
    }
}
