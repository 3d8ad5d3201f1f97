namespace Server;

/// <summary>Every four weeks three other card backs to choose from, so that the harbour never lies empty.</summary>
public sealed class CardBacks : Happening
{
    private static readonly string[][] Sets = [["Sakura", "Lava", "Space"], ["Summer", "Dino", "Cowboy"], ["Medieval", "Totem", "Zuv"]];

    public override string Kind => "backs";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'A' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday, 3)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var set = Week.Of(occasion.Start).Turn(Sets);
        sheet.Add("eventHubFeatureConfig", "cardBackSelectorHubConfigs[id]", new
        {
            id = occasion.Id, endDate = occasion.EndText, imageUrl = "content:backs/space",
            optionOneCardBackType = set[0], optionTwoCardBackType = set[1], optionThreeCardBackType = set[2],
        });
    }
}
