using static GameStateMachine;

/// <summary>
/// A large sheet that is read when its first picture is drawn costs a frame that a player feels. So those of the main road come a little ahead
/// of him.
/// </summary>
public static class NextPictures
{
    /// <summary>What is likely to be seen after a screen, in the order of need.</summary>
    private static readonly Dictionary<State, string[]> Groups = new()
    {
        [State.None] = ["hud", "map", "effects", "cards"],
        [State.Island] = ["pregame"],
        [State.GameEntry] = ["cards", "effects"],
        [State.GameResult] = ["map", "home"],
    };

    public static void Bring(State screen)
    {
        foreach (var group in Groups.GetValueOrDefault(screen, []))
            Pictures.Prepare(group);
    }
}
