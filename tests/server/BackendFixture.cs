using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>A backend in a folder of its own, and a game that talks to it.</summary>
internal sealed class BackendFixture : IDisposable
{
    private readonly List<string> folders = [];

    /// <summary>The same players in each run.</summary>
    private readonly Random ids = new(1);
    private string hashedId = "";

    public BackendFixture(string? configuration = null, string? tables = null, TimeProvider? time = null) => Backend = new Backend(new BackendOptions
    {
        DataFolder = NewFolder(), ConfigurationFolder = configuration, TablesFolder = tables, Time = time ?? Road.RoadPlayer.Evening, NewId = NextId,
    });

    public Backend Backend { get; private set; }
    public string AccessToken { get; set; } = "";

    /// <summary>Of the guest who signed up last, as the backend knows them.</summary>
    public long Coins => (long)Get($"player/v2?hashedUUID={hashedId}")[0]!["tokenBalance"]!;

    public string NewFolder()
    {
        folders.Add(Directory.CreateTempSubdirectory("backend-test-").FullName);
        return folders[^1];
    }

    /// <summary>A signed request of the game, as it leaves the HTTP library.</summary>
    public Request Request(string method, string path, JsonNode? body = null)
    {
        var target = Routes.Base + path;
        var bytes = Encoding.UTF8.GetBytes(body?.ToJsonString() ?? "");
        byte[] message = [.. Encoding.UTF8.GetBytes(target), .. bytes];
        var signature = Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(Backend.Keys.SigningKey), message));
        return new Request(method, new Uri(Backend.Host), target)
        {
            Body = bytes,
            Headers = { ["X-VEXO-RequestSignature-v2"] = signature, ["X-VEXO-LorvaneAccessToken"] = AccessToken },
        };
    }

    public JsonNode Get(string path) => Read(Backend.Answer(Request("GET", path)));
    public JsonNode Post(string path, JsonNode body) => Read(Backend.Answer(Request("POST", path, body)));

    /// <summary>A new guest, who is signed in from then on.</summary>
    public JsonNode SignUp(string? postId = null)
    {
        AccessToken = "";
        var player = Post("player/v1", new JsonObject { ["version"] = 1, ["tokenBalance"] = 2500, ["postId"] = postId });
        hashedId = (string)player["hashedUUID"]!;
        AccessToken = $"tuid={player["uuid"]},lorvaneAccessToken={player["lorvaneAccessToken"]},darkLaunch=False";
        return player;
    }

    /// <summary>Goes on with what a kill at this moment leaves on the disk.</summary>
    public void Restart(string folder)
    {
        Backend.Dispose();
        Backend = new Backend(new BackendOptions { DataFolder = folder, Time = Backend.Options.Time });
    }

    public string CopyData()
    {
        var copy = NewFolder();
        foreach (var file in Directory.GetFiles(Backend.Options.DataFolder)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        return copy;
    }

    private Guid NextId()
    {
        var bytes = new byte[16];
        ids.NextBytes(bytes);
        return new Guid(bytes);
    }

    public void Dispose()
    {
        Backend.Dispose();
        foreach (var folder in folders) TestFolder.Remove(folder);
    }

    public static JsonNode Read(Reply reply)
    {
        Assert.Equal(200, reply.Status);
        return JsonNode.Parse(reply.Body)!;
    }
}
