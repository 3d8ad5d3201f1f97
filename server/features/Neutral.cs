namespace Server;

/// <summary>What the game asks in normal running of features that are not built yet. A feature that maps its path ends the stand-in.</summary>
internal sealed class Neutral : Feature
{
    private static readonly (string Method, string Path, string Answer)[] Answers =
    [
        ("GET", "lat/tunings", "[]"),
        ("POST", "lat/gameResult", "[]"),
        ("POST", "firebase/token", "{}"),
    ];

    public override void Map(Routes routes, Backend backend)
    {
        foreach (var (method, path, answer) in Answers) routes.Neutral(method, path, answer);
    }
}
