namespace Server;

public delegate Reply Answer(Call call);

/// <summary>
/// Who answers what. Paths are written as in links: <c>clubs/members</c> lies under the game's base address,
/// <c>/rest/currenttime</c> on the game's hosts, <c>//graph.example/me</c> on a host of its own.
/// <c>{name}</c> stands for one segment, <c>{*name}</c> for all that follow.
/// </summary>
public sealed class Routes
{
    public const string Base = "/rest/lorvane/";

    private readonly Dictionary<string, Answer> exact = [];
    private readonly HashSet<Answer> beside = [];
    private readonly List<(string[] Pattern, Answer Answer)> patterns = [];

    public void Get(string path, Answer answer) => Add("GET", path, answer);
    public void Post(string path, Answer answer) => Add("POST", path, answer);

    /// <summary>For what takes long: nobody waits for it, so it may use the store only through <see cref="Backend.Transact{T}"/>.</summary>
    public void PostBeside(string path, Answer answer)
    {
        beside.Add(answer);
        Post(path, answer);
    }

    internal bool IsBeside(Answer answer) => beside.Contains(answer);

    internal (Answer Answer, Dictionary<string, string> Segments)? Find(Request request)
    {
        var key = request.Method + " " + (request.IsForGame ? "" : "//" + request.Origin.Host) + request.Path;
        if (exact.TryGetValue(key, out var answer)) return (answer, []);
        var segments = key.Split('/');
        foreach (var route in patterns)
            if (Match(route.Pattern, segments) is { } values) return (route.Answer, values);
        return null;
    }

    private void Add(string method, string path, Answer answer)
    {
        var key = Key(method, path);
        if (key.Contains('{')) patterns.Add((key.Split('/'), answer));
        else exact.Add(key, answer);
    }

    private static string Key(string method, string path) => method + " " + (path.StartsWith('/') ? path : Base + path);

    private static Dictionary<string, string>? Match(string[] pattern, string[] segments)
    {
        var values = new Dictionary<string, string>();
        for (var i = 0; i < pattern.Length; i++)
        {
            if (pattern[i].StartsWith("{*"))
            {
                values[pattern[i][2..^1]] = Uri.UnescapeDataString(string.Join('/', segments.Skip(i)));
                return values;
            }
            if (i >= segments.Length) return null;
            if (pattern[i].StartsWith('{')) values[pattern[i][1..^1]] = Uri.UnescapeDataString(segments[i]);
            else if (pattern[i] != segments[i]) return null;
        }
        return pattern.Length == segments.Length ? values : null;
    }
}
