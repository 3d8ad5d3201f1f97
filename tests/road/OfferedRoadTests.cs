/*
 * Walks at random through the screens of club, friends and inbox and collects the answers in which
 * the backend refuses something the game offered. The test opens one door per visit and taps
 * buttons found there, while Judge hears the answers and RefusalIn reads the refusal out of them.
 * The fixed seed repeats the same choices, and the refusals are reported together at the end.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;
using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>
/// A plain member of a club taps whatever the screens of clubs, friends and letters offer him. What the game offers, the backend must not refuse. The
/// number of visits may be set from outside.
/// </summary>
public sealed class OfferedRoadTests(ITestOutputHelper output) : IDisposable
{
    private const int Visits = 6, Taps = 25;

    private static readonly string[] Doors = ["club button/panel/button", "friends button/panel/button", "inbox button/panel/button"];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-offers").FullName;
    /// <summary>
    /// Keyed by request and reason; the value is what the player did before it first happened.
    /// </summary>
    private readonly SortedDictionary<string, string> refused = [];
    private readonly Random random = new(7);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NothingIsOfferedThatTheBackendRefuses()
    {
        var visits = int.TryParse(Environment.GetEnvironmentVariable("ROADS"), out var wanted) ? wanted : Visits;
        using var player = RoadPlayer.AtLevel(60, folder, 3);
        // Set after AtLevel, so the climb to level 60 isn't judged.
        RoadPlayer.HearAnswers((request, reply) => Judge(player, request, reply));
        for (var visit = 0; visit < visits; visit++)
        {
            // The taps may have led out of the club, so membership is restored before a visit.
            if (ClubsCachedDataCenter.Inst.MyClub == null)
                ClubMember.Join(player);
            player.ComeHome();
            var door = Doors[visit % Doors.Length];
            player.StepUntil("the door is there", () => player.Find(door) != null);
            player.Click(door);
            for (var tap = 0; tap < Taps; tap++)
            {
                player.Step(random.Next(20, 120));
                if (RoadPlayer.IsOnMap && player.IsUndisturbed && player.Find(door) != null)
                    break;
                if (player.Buttons().ToArray() is { Length: > 0 } buttons)
                    player.Click(buttons[random.Next(buttons.Length)]);
            }
        }
        foreach (var (what, after) in refused)
            output.WriteLine($"{what}\n    after {after}");
        Assert.Empty(refused.Keys);
    }

    /// <summary>
    /// A GET is excused only when a body says "not found"; a status of 404 gives "404" and counts.
    /// </summary>
    private void Judge(RoadPlayer player, Request request, Reply reply)
    {
        // That there is nothing is an answer, and some requests hear their own words again.
        if (RefusalIn(reply) is { } why && !(request.Method == "GET" && why == "not found") && !Encoding.UTF8.GetString(request.Body).Contains(why))
            refused.TryAdd($"{request.Method} {request.Path}: {why}", player.Before);
    }

    private static string? RefusalIn(Reply reply)
    {
        if (reply.Status >= 400)
            return $"{reply.Status}";
        try
        {
            // __CODE comes first, then a non-empty error, then success: {"success":false} gives
            // "no success".
            return JsonNode.Parse(reply.Body) is not JsonObject answer ? null
                : (string?)answer["__CODE"] ?? (answer["error"] is JsonValue error && (string)error! != "" ? (string?)error : null)
                ?? (answer["success"] is JsonValue success && !(bool)success ? "no success" : null);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
