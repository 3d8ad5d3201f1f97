/*
 * Registers three routes and checks which handler a request reaches and which values it gets. A
 * {name} takes one segment, so a further "/more" finds nothing, and a pattern that starts with
 * "//" names its host. Values arrive decoded: "a%26b" becomes "a&b" without being cut at the "&".
 */
using System.Text;
using Server;

namespace Tests;

public sealed class RouteTests
{
    [Theory]
    [InlineData("https://game.lorvane.localhost", "/rest/lorvane/clubs?userId=a%26b", "clubs of a&b")]
    [InlineData("http://127.0.0.1:8080", "/rest/lorvane/leaderboard/V2/week%201", "board week 1")]
    [InlineData("http://127.0.0.1:8080", "/rest/lorvane/leaderboard/V2/1/more", null)]
    [InlineData("https://graph.example", "/me/picture", "picture of me")]
    [InlineData("https://graph.example", "/rest/lorvane/clubs", null)]
    public void ARequestFindsItsFeature(string origin, string target, string? expected)
    {
        var routes = new Routes();
        routes.Get("clubs", call => Reply.Text("clubs of " + call["userId"]));
        routes.Get("leaderboard/V2/{event}", call => Reply.Text("board " + call["event"]));
        routes.Get("//graph.example/{user}/picture", call => Reply.Text("picture of " + call["user"]));

        var request = new Request("GET", new Uri(origin), target);
        // The two-part pattern doesn't match null, so a request without a route ends as a null
        // answer.
        var answer = routes.Find(request) is var (found, segments) ? found(new Call(request, null!, default, segments)) : null;
        Assert.Equal(expected, answer == null ? null : Encoding.UTF8.GetString(answer.Body));
    }
}
