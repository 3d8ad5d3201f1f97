/// <summary>A word that rises from a boat or a hazard and fades.</summary>
public static class ClubRaceRisingText
{
    private const float Seconds = 4, Way = 75, Nearer = -120, Width = 200, FontSize = 20;

    /// <summary>
    /// Duplicates the shared prefab under the given transform, then sets its time, way and text
    /// before SetupRootAndSetParent puts it in place. If the prefab or its copy is missing, it logs
    /// a warning and shows nothing, so callers get no sign of it.
    /// </summary>
    public static void Rise(Transform over, string text)
    {
        // Missing globals are treated like a missing prefab.
        if (LorvaneGlobals.Inst.OrNull()?.risingTextClubRacePrefab is not { } template || !template.Exists())
        {
            HOKU.Warn("Unable to show Rising Text due to risingTextClubRacePrefab is null", HOKU.Topic.CLUB_RACE);
            return;
        }
        if (SceneHelper.Duplicate(template, over) is not { } rising)
        {
            HOKU.Warn("Unable to show Rising Text due to the duplicated risingTextClubRacePrefab is null", HOKU.Topic.CLUB_RACE);
            return;
        }
        (rising.duration, rising.distance) = (Seconds, Way);
        rising.SetTextFieldProperties(Width, FontSize, text);
        rising.SetupRootAndSetParent(over, Nearer);
    }
}
