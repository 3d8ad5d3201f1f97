namespace Server;

/// <summary>One of the perks that clubs fill in a week, as the game's own table has it.</summary>
/// <param name="Max">The club points that fill it.</param>
/// <param name="Speed">By how much a full one hurries the volcano.</param>
/// <param name="Box">What each member gets for it when the week is over.</param>
internal sealed record PerkKind(string Id, int Max, double Speed, string Box)
{
    public static PerkKind[] Read(string? tablesFolder) =>
    [
        .. ConfigurationFiles.ReadTable(tablesFolder, "clubPerksDBCfg")["perks"]!.AsArray()
            .Select(static one => new PerkKind((string)one!["perkId"]!, (int)one["max"]!, (double)one["speedModifier"]!, (string)one["giftboxId"]!))
            .Where(static one => !PerkWeek.IsOther(one.Id)),
    ];
}
