namespace Studio;

/// <summary>
/// Finds names that stand twice: among the members of an object, of which only the last would count, and in front of the rows of a table, which nobody
/// could tell apart. The backend refuses whatever needs such a table.
/// </summary>
internal static class NameCheck
{
    /// <summary>Lists in which one name belongs to several rows.</summary>
    private static readonly string[] Groups =
    [
        "betUpEventDBV1.multiplierTiers", "betUpEventDBV2.allAnimalRewards", "betUpEventDBV2.allRewards", "betUpEventDBV2.multiplierTiers",
        "genericLeaderboardConfigDB.rankRewardConfigs", "goalDb.animalRewardsArray", "leaderboardV2EventDB.coinRewards",
        "mokuBarConfig.ingredientProbabilityConfig", "newIslandsPreGameStoryConfig.levelToStoryTextMap", "shopV3ConfigDB.freeOffers",
        "starRewardsDBCfg.starRewards", "vidoruvurevConfigDb.levelConfigs", "zuvsTreasureConfig.ZuvTreasureSpawnConfigTable",
        "zuvsTreasureRewardDB.zuvsTreasureCoinMultipliers",
    ];

    /// <summary>Adds what is wrong, and returns how many files nobody else looks at.</summary>
    public static int Run(ISet<string> faults)
    {
        var rows = new HashSet<string>();
        foreach (var name in ContentCheck.FilesIn("data", "*.json"))
            if (Read("data", name, faults) is { } content && name.Split('/') is ["tables", var table, ..])
                foreach (var list in content.Children.Where(list => !Groups.Contains($"{table}.{list.Name}")))
                    CheckRows(list, $"{table}.{list.Name}", rows, faults);
        return ContentCheck.FilesIn("backend", "*.json").Count(name => Read("backend", name, faults) != null);
    }

    private static ContentNode? Read(string folder, string name, ISet<string> faults)
    {
        var file = Path.Combine(Resources.Folder, folder, name + ".json");
        try
        {
            var content = ContentNode.FromJson(file, File.ReadAllBytes(file));
            CheckMembers(content, faults);
            return content;
        }
        catch (ContentException e)
        {
            faults.Add(e.Message);
            return null;
        }
    }

    private static void CheckMembers(ContentNode content, ISet<string> faults)
    {
        var names = new HashSet<string>();
        foreach (var member in content.Children)
        {
            if (!member.IsItem && !names.Add(member.Name))
                faults.Add(member.Error($"'{member.Name}' stands here twice").Message);
            CheckMembers(member, faults);
        }
    }

    /// <summary>Rows begin with their name. Those of one table may lie in several files.</summary>
    private static void CheckRows(ContentNode list, string table, HashSet<string> rows, ISet<string> faults)
    {
        foreach (var row in list.Children)
            if (row is { IsItem: true, Children: [var name, ..] } && name.Name.EndsWith("id", StringComparison.OrdinalIgnoreCase) && name.Text is { Length: > 0 }
                && !rows.Add($"{table}.{name.Name} {name.Text}"))
                faults.Add(name.Error($"'{name.Text}' stands in '{list.Name}' twice").Message);
    }
}
