/// <summary>One event as the player's club has it. Replies to what the player does bring parts of it anew.</summary>
public sealed class ClubCompetitionEvent
{
    private const int Cells = 36;

    public ClubCompetitionEventConfig clubCompetitionEventConfig = new();
    public ClubCompetitionClubModel clubCompetitionClubModel = new();

    /// <summary>Against whom the club digs.</summary>
    public List<ClubCompetitionClubModel> otherClubsClubModels = [];
    public List<ClubCompetitionParticipantModel> clubCompetitionParticipants = [];
    public ClubCompetitionStatus clubCompetitionStatus;
    public ClubCompetitionPlayField clubCompetitionPlayField = new();

    public bool MemberIsAParticipant(string? tuid) => clubCompetitionParticipants.Exists(one => one.tuid == tuid);

    public void UpdateClubModelFromServer(ClubCompetitionClubModel? club) => clubCompetitionClubModel = club ?? clubCompetitionClubModel;

    public void UpdateOtherClubsModelsFromServer(List<ClubCompetitionClubModel>? clubs) => otherClubsClubModels = clubs ?? otherClubsClubModels;

    public void UpdateClubCompetitionParticipantsFromServer(List<ClubCompetitionParticipantModel>? participants) =>
        clubCompetitionParticipants = participants ?? [];

    /// <summary>Who is new joins the others.</summary>
    public void UpdateParticipantFromServer(ClubCompetitionParticipantModel? participant)
    {
        if (participant == null)
            return;
        var known = clubCompetitionParticipants.FindIndex(one => one.tuid == participant.tuid);
        if (known >= 0)
            clubCompetitionParticipants[known] = participant;
        else
            clubCompetitionParticipants.Add(participant);
    }

    public void UpdatePlayFieldFromServer(ClubCompetitionPlayField? field)
    {
        if (field == null)
            return;
        if (field.cellModels == null)
            HOKU.Error("ClubCompetitionEvent UpdatePlayFieldFromServer did not receive play field cells", HOKU.Topic.CLUB_COMPETITION);
        else if (field.cellModels.Count != Cells)
            HOKU.Error("ClubCompetitionEvent UpdatePlayFieldFromServer received cell model counts other than 36", HOKU.Topic.CLUB_COMPETITION,
                $"clubCompetitionPlayField.cellModels = {field.cellModels.Count}");
        clubCompetitionPlayField = field;
    }
}

/// <summary>When an event runs, in UTC.</summary>
public sealed class ClubCompetitionEventConfig
{
    public string? eventId;
    public DateTime signUpStartTime;
    public DateTime eventActiveStartTime;
    public DateTime eventActiveEndTime;

    public DateTime GetSignUpStartTime() => Utc(signUpStartTime);

    public DateTime GetEventActiveStartTime() => Utc(eventActiveStartTime);

    public DateTime GetEventActiveEndTime() => Utc(eventActiveEndTime);

    private static DateTime Utc(DateTime time) => TimeUtils.ConvertToUniversalTime(time, TimeUtils.DefaultTimeZone.UTC);
}

public sealed class ClubCompetitionClubModel : IComparable<ClubCompetitionClubModel>
{
    public const string UN_RANKED = "cc_unranked";

    public string? eventId;
    public string? clubId;
    public string? groupId;

    [WrittenByPlayers]
    public string? name;
    public string? iconId;
    public long numParticipants;
    public long numQualifyingTributes;
    public long numGoldBars;
    public long totalShovelsEarned;
    public long ranking;
    public long numGemsToAwardForCurrentRanking;
    public ClubCompetitionClubStatus clubCompetitionClubStatus;

    public int CompareTo(ClubCompetitionClubModel? other) => ranking.CompareTo(other?.ranking ?? 0);

    /// <summary>A club without gold has no place.</summary>
    public bool IsRanked() => numGoldBars != 0 && ranking > 0;

    public string RankUIFriendly() => IsRanked() ? $"{ranking}" : Text.Inst.TranslateIfContains(UN_RANKED);
}

/// <summary>A member who takes part. Totals come from the server.</summary>
public sealed class ClubCompetitionParticipantModel
{
    public string? eventId;
    public string? clubId;
    public string? tuid;
    public int totalShovelsEarned;
    public int totalShovelsUsed;
    public int totalPlays;
    public int totalPlaysUsed;
    public bool isRewarded;
    public bool isRewardDisplayed;
    public bool noAward;
    public int numGemsRewarded;

    /// <summary>Stands in the list, but hasn't played yet.</summary>
    public bool potentialParticipantForUi;

    public int ShovelsLeft() => totalShovelsEarned - totalShovelsUsed;

    public int PlaysLeft() => totalPlays - totalPlaysUsed;
}

public sealed class ClubCompetitionPlayField
{
    public int numPlays;
    public List<ClubCompetitionCellModel>? cellModels;
}

/// <summary>A place of the field. It takes some digs until it opens.</summary>
public sealed class ClubCompetitionCellModel
{
    public string? eventId;
    public string? clubId;
    public int row;
    public int column;
    public int currentDigs;
    public string? lastDigTuid;
    public int numDigsRequired;
    public int numGoldBarsToReward;
    public int numPlaysToReward;

    public int DigsLeft => numDigsRequired - currentDigs;

    public bool Untouched() => currentDigs == 0;

    public bool Digging() => currentDigs != 0 && currentDigs < numDigsRequired;

    public bool RewardCollected() => currentDigs >= numDigsRequired;

    public bool IsFinalDig() => DigsLeft == 1;
}
