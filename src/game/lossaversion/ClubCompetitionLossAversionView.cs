/// <summary>Asks before a game of a club competition is given up.</summary>
public class ClubCompetitionLossAversionView : LossAversionView<ClubCompetitionLossAversionView>;
