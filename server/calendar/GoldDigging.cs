namespace Server;

/// <summary>Five clubs dig for gold: a day to qualify, two days to dig.</summary>
public sealed class GoldDigging : Happening
{
    internal const string KindName = "golddigging";

    public override string Kind => KindName;

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter is 'B' or 'C' ? [new Occasion(Kind, week.At(DayOfWeek.Monday, 10), week.At(DayOfWeek.Thursday, 9))] : [];

    /// <summary>Which prizes and depths there are follows from the same lists by which the backend pays and fills the field.</summary>
    public override void Tell(Occasion occasion, Sheet sheet)
    {
        const string table = "clubCompetition_CfgDB", field = "field", prizes = "gems";
        sheet.Add(table, "ClubCompetitionEventCalendarConfigs[eventId]", new
        {
            eventId = occasion.Id, signUpStartTime = occasion.StartText, eventActiveStartTime = Week.Text(DiggingStart(occasion)),
            eventActiveEndTime = occasion.EndText, eventTemplateId = Kind,
        });
        sheet.Set(table, new
        {
            ClubCompetitionEventTemplateConfigs = new[]
            {
                new { eventTemplateId = Kind, numQualifyingMembers = Digging.FewestMembers, playfieldId = field, rewardSetId = prizes },
            },
            ClubCompetitionPlayfieldConfigs = new[] { new { playfieldId = field, height = GoldField.Rows, width = GoldField.Columns } },
            ClubCompetitionCellConfigs = GoldField.Table.Select(static one =>
                new { playfieldId = field, numDigsRequired = one.Depth, numGoldBarsToReward = one.Gold, numPlaysToReward = one.Games }),
            ClubCompetitionRewardsConfigs = ClubCompetitions.Gems.Select(static (gems, place) => new { rewardSetId = prizes, rank = place + 1, gems }),
        });
    }

    internal static DateTimeOffset DiggingStart(Occasion occasion) => Week.Of(occasion.Start).At(DayOfWeek.Tuesday, 10);
}
