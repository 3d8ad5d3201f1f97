using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The game's backend, small enough to live inside the program. One function, <see cref="Answer"/>, takes a request and
/// gives a reply; <see cref="BackendDoor"/> brings it the requests of this process, <see cref="BackendPort"/> those of a
/// loopback port. Every request runs in one transaction: what a reply confirms is on the disk.
/// </summary>
public sealed class Backend : IDisposable
{
    /// <summary>All hosts of the game lie below this name, which never leaves the machine.</summary>
    public const string Domain = "lorvane.localhost";

    public const string Host = "https://game." + Domain;

    private readonly Routes routes = new();
    private readonly Dictionary<Type, object> common = [];
    private readonly WorldClock worldClock;
    private readonly Store store;
    private readonly RequestLog log;
    private readonly RecentReplies recent = new();

    public Backend(BackendOptions options)
    {
        Options = options;
        CreatePrivateFolder(options.DataFolder);
        Keys = BackendKeys.Open(options.DataFolder);
        log = new RequestLog(Path.Combine(options.DataFolder, "requests.log"));
        Features = typeof(Backend).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (Feature)Activator.CreateInstance(type)!).ToList();
        var schemas = Features.Select(feature => (feature.GetType().Name, feature.Schema)).Prepend(("sessions", Sessions.Schema));
        store = Store.Open(Path.Combine(options.DataFolder, "backend.db"), [.. schemas]);
        worldClock = Features.OfType<WorldClock>().Single();
        foreach (var feature in Features) feature.Map(routes, this);
    }

    public BackendOptions Options { get; }
    public BackendKeys Keys { get; }
    public IReadOnlyList<Feature> Features { get; }

    /// <summary>
    /// Services whose accounts players may sign in with, by kind of identity. Each gives the id that credentials prove, or null.
    /// </summary>
    public Dictionary<string, Func<JsonObject, string?>> Identities { get; } = [];

    /// <summary>A message to a running game, by the token that it has registered. Heard on the thread of a request.</summary>
    public event Action<string, JsonObject>? Pushed;

    /// <summary>Called when a request's work is done and not yet committed, so that tests can cut it short there.</summary>
    internal Action? BeforeCommit { get; set; }

    /// <summary>May be called from any thread.</summary>
    public Reply Answer(Request request)
    {
        var start = Stopwatch.GetTimestamp();
        var reply = Serve(request, out var problem);
        log.Write(Options.Time.GetUtcNow(), request, reply, Stopwatch.GetElapsedTime(start), problem);
        return reply.PackedFor(request);
    }

    public void Dispose()
    {
        lock (store)
        {
            store.KeepCopy();
            store.Dispose();
            log.Dispose();
            Keys.Dispose();
        }
    }

    internal void Push(string token, JsonObject message) => Pushed?.Invoke(token, message);

    /// <summary>What several features use together. The first one makes it.</summary>
    internal T Common<T>(Func<T> make) where T : class
    {
        if (!common.TryGetValue(typeof(T), out var made)) common.Add(typeof(T), made = make());
        return (T)made;
    }

    /// <summary>For what a feature needs to do with the store outside a request.</summary>
    internal T Transact<T>(Func<Store, T> work)
    {
        lock (store) return store.Transact(() => work(store));
    }

    private Reply Serve(Request request, out string? problem)
    {
        problem = null;
        if (routes.Find(request) is not var (answer, segments))
        {
            problem = "nobody answers this";
            return Reply.Refusal("not found", request.Path, 404);
        }
        try
        {
            request = request.Unpacked();
            if (request.IsForGame && request.Path.StartsWith(Routes.Base) && !Keys.IsSigned(request))
            {
                problem = "the signature does not match";
                return Reply.Refusal("auth failure", problem, 403);
            }
            var call = new Call(request, store, Options.Time.GetUtcNow(), segments) { NewId = Options.NewId };
            if (routes.IsBeside(answer)) return answer(call);
            return AnswerInTurn(call, answer);
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or InvalidDataException or ArgumentException or OverflowException)
        {
            problem = error.GetType().Name;
            return Reply.Refusal("missing parameter", error.Message, 400);
        }
        catch (Exception error)
        {
            problem = error.ToString();
            return Reply.Refusal("server busy", "", 500);
        }
    }

    /// <summary>
    /// The lock stands in a method of its own. Beside a catch with a condition the compiler may keep "it is locked" and the condition's result in the same
    /// place; the condition is asked first, and the lock would never be let go.
    /// </summary>
    private Reply AnswerInTurn(Call call, Answer answer)
    {
        lock (store)
        {
            if (recent.Find(call) is { } known) return known;
            var reply = store.Transact(() =>
            {
                worldClock.Follow(call);
                var done = answer(call);
                BeforeCommit?.Invoke();
                return done;
            });
            recent.Keep(call, reply);
            return reply;
        }
    }

    private static void CreatePrivateFolder(string folder)
    {
        if (File.Exists(folder)) Aside.Keep(folder);
        Directory.CreateDirectory(folder);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
