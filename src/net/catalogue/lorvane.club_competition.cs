namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class club_competition : Endpoint
    {
        public override string Url => "club_competition/club_competition";

        public IEndpointExecutor<ClubCompetition> Get(string? clubId, string? tuid) =>
            Getting<ClubCompetition>(new() { { "clubId", clubId }, { "tuid", tuid } });

        public class collect_reward : Endpoint
        {
            public override string Url => "club_competition_v2/collect_reward";

            public IEndpointExecutor<ClubCompetitionNoResponse> Post(string? eventId, string? clubId, string? tuid) =>
                Posting<ClubCompetitionNoResponse>(new { eventId, clubId, tuid });
        }

        public class credit_play : Endpoint
        {
            public override string Url => "club_competition/credit_play";

            public IEndpointExecutor<ClubCompetitionParticipantResponse> Post(string? eventId, string? clubId, string? tuid) =>
                Posting<ClubCompetitionParticipantResponse>(new { eventId, clubId, tuid });
        }

        public class dig : Endpoint
        {
            public override string Url => "club_competition/dig";

            public IEndpointExecutor<ClubCompetitionDigResponse> Post(string? eventId, string? clubId, string? tuid, int row, int column) =>
                Posting<ClubCompetitionDigResponse>(new { eventId, clubId, tuid, row, column });
        }

        public class participants : Endpoint
        {
            public override string Url => "club_competition/participants";

            public IEndpointExecutor<ClubCompetitionParticipantsResponse> Get(string? clubId, string? eventId) =>
                Getting<ClubCompetitionParticipantsResponse>(new() { { "clubId", clubId }, { "eventId", eventId } });
        }

        public class play : Endpoint
        {
            public override string Url => "club_competition/play";

            public IEndpointExecutor<ClubCompetitionParticipantResponse> Post(string? eventId, string? clubId, string? tuid) =>
                Posting<ClubCompetitionParticipantResponse>(new { eventId, clubId, tuid });
        }

        public class play_result : Endpoint
        {
            public override string Url => "club_competition/play_result";

            public IEndpointExecutor<ClubCompetitionParticipantsResponse> Post(string? eventId, string? clubId, string? tuid,
                int totalShovelsEarned) =>
                Posting<ClubCompetitionParticipantsResponse>(new { eventId, clubId, tuid, totalShovelsEarned });
        }

        public class qualify : Endpoint
        {
            public override string Url => "club_competition/qualify";

            public IEndpointExecutor<ClubCompetitionQualifyResponse> Post(string? eventId, string? clubId, string? tuid,
                int totalShovelsEarned) =>
                Posting<ClubCompetitionQualifyResponse>(new { eventId, clubId, tuid, totalShovelsEarned });
        }

        public class reward_displayed : Endpoint
        {
            public override string Url => "club_competition/reward_displayed";

            public IEndpointExecutor<ClubCompetitionParticipantsResponse> Post(string? eventId, string? clubId, string? tuid) =>
                Posting<ClubCompetitionParticipantsResponse>(new { eventId, clubId, tuid });
        }
    }
}
