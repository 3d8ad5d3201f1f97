using static GameStateMachine;

/// <summary>
/// A large sheet that is read when its first picture is drawn costs a frame that a player feels. So those of the main road come a little ahead
/// of him.
/// </summary>
public static class NextPictures
{
    /// <summary>What is likely to be seen after a screen, in the order of need. Each picture stands for all of its sheet.</summary>
    private static readonly Dictionary<State, string[]> Likely = new()
    {
        [State.None] = ["hud/star", "map/water", "map/palm", "effects/glow", "cards/back"],
        [State.Island] = ["pregame/beach", "pregame/palm"],
        [State.GameEntry] = ["cards/back", "effects/glow"],
        [State.GameResult] = ["map/palm", "home/heap"],
    };

    public static void Bring(State screen)
    {
        foreach (var picture in Likely.GetValueOrDefault(screen, []))
            Pictures.Find(picture)?.Texture.Prepare();
    }

    /// <summary>Most levels of the beginning have none of them.</summary>
    public static void BringSpecialCards() => Pictures.Find("cards/on-ice")?.Texture.Prepare();
}
