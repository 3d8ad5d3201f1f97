public sealed class ClubCompetitionQualifyResponse : FeatureReply
{
    public ClubCompetitionParticipantModel? clubCompetitionParticipant;
    public ClubCompetitionClubModel? clubCompetitionClubModel;
}

public sealed class ClubCompetitionParticipantResponse : FeatureReply
{
    public ClubCompetitionParticipantModel? participantModel;
}

public sealed class ClubCompetitionParticipantsResponse : FeatureReply
{
    public List<ClubCompetitionParticipantModel>? participantModels;
}

/// <summary>Also a refused dig may say what the field looks like.</summary>
public sealed class ClubCompetitionDigResponse : FeatureReply
{
    public ClubCompetitionClubModel? clubCompetitionClubModel;
    public List<ClubCompetitionClubModel>? otherClubsClubModels;
    public ClubCompetitionPlayField? clubCompetitionPlayField;
    public ClubCompetitionParticipantModel? clubCompetitionParticipantModel;
}

public sealed class ClubCompetitionNoResponse : FeatureReply;
