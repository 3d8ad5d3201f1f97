using Engine;

namespace Desktop;

/// <summary>A sheet of pictures that is read when its first picture is drawn costs a frame that a player feels. So they come a little ahead of him.</summary>
internal static class EarlyPictures
{
    /// <summary>Groups of pictures in the order of need, with the seconds to wait before each: the start has enough to do.</summary>
    private static readonly (string Group, int Pause)[] Order =
        [("hud", 5), ("map", 3), ("home", 1), ("pregame", 1), ("tutorials", 1)];

    public static async Task Bring()
    {
        foreach (var (group, pause) in Order)
        {
            await Task.Delay(TimeSpan.FromSeconds(pause)).ConfigureAwait(false);
            Pictures.Prepare(group);
        }
    }
}
