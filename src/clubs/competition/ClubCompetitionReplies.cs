public partial class ClubCompetitionDigResponse : ZOZMetaDataModel;

public partial class ClubCompetitionNoResponse : ZOZMetaDataModel;

public partial class ClubCompetitionParticipantResponse : ZOZMetaDataModel;

public partial class ClubCompetitionParticipantsResponse : ZOZMetaDataModel;

public partial class ClubCompetitionQualifyResponse : ZOZMetaDataModel;

[NotBuilt]
public partial class ClubCompetitionResponseServer : ZOZMetaDataModel;
