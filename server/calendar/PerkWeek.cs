namespace Server;

/// <summary>A week in which the members of each club fill perks together.</summary>
public sealed class PerkWeek : WholeWeek
{
    internal const string KindName = "perk";

    public override string Kind => KindName;
    public override TimeSpan Stays => TimeSpan.FromDays(7 * 8);
    public override int WeeksAhead => 3;

    internal static Occasion At(DateTimeOffset time) => At(KindName, time);
}
