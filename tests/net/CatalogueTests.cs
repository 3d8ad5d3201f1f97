/*
 * Compares the requests that the endpoints build with short texts of the form "METHOD path?query
 * body". Wire sends a request, and Sent then steps the game, turns the one request that left into
 * such a text and clears the list for the next. The constructor starts the client, as nothing
 * would leave before that. Expected texts keep the order of parameters and fields, so a reordering
 * fails too.
 */
using System.Text;
using LorvaneGame.Network;

namespace Tests.Net;

/// <summary>What the requests of the catalogue look like on the wire.</summary>
public sealed class CatalogueTests : IDisposable
{
    private readonly NetworkFixture game = new();

    public CatalogueTests() => game.Client.Initialize();

    public void Dispose() => game.Dispose();

    private E Api<E>() where E : Endpoint, new() => game.Client.Api<E>();

    private string Wire<T>(IEndpointExecutor<T> request)
    {
        // A policy with a single try: a repeated request would be a second entry and break Sent.
        // No callback is needed, as only the request counts.
        request.Call(null, RetryPolicy.ZOZ_NOTIMEOUT);
        return Sent();
    }

    /// <summary>
    /// The same for requests whose answer has no type; Wire picks the overload by the executor.
    /// </summary>
    private string Wire(IEndpointExecutor request)
    {
        request.Call(null, RetryPolicy.ZOZ_NOTIMEOUT);
        return Sent();
    }

    /// <summary>Method, path, query and body of the request that is under way.</summary>
    private string Sent()
    {
        game.Step(5);
        var sent = Assert.Single(game.Sent).Unpacked();
        // Sent expects exactly one request, so each must be removed before the next Wire.
        game.Sent.Clear();
        // Unescaped for reading, so these texts can't show whether escaping is right: "a&b"
        // appears plainly in the clubs search below. The test with Probe in BackendClientTests
        // covers that.
        var path = Uri.UnescapeDataString(sent.Target.Replace("/rest/lorvane/", ""));
        return $"{sent.Method} {path}{(sent.Body.Length > 0 ? " " : "")}{Encoding.UTF8.GetString(sent.Body)}";
    }

    [Fact]
    public void PlayersAreFoundByAllThatIsKnown()
    {
        var player = Api<lorvane.player.v2>();
        // Here the hashed id is trimmed and displaces the Facebook id. The next case has no hash,
        // so the Facebook id is sent, spaces included. In the third the hash is blank and counts
        // as missing, and the device id displaces the Facebook id.
        Assert.Equal("GET player/v2?appVersion=3.1.0&hashedUUID=h", Wire(player.Get(new Version(3, 1, 0), " h ", " f ", null, null, null)));
        Assert.Equal("GET player/v2?appVersion=3.1.0&facebookId= f ", Wire(player.Get(new Version(3, 1, 0), null, " f ", null, null, null)));
        Assert.Equal("GET player/v2?appVersion=3.1.0&deviceId=d&android=a&timestamp=7",
            Wire(player.Get(new Version(3, 1, 0), " ", "f", "d", new Dictionary<string, string> { ["android"] = "a" }, new DateTime(7))));
        Assert.Equal("GET player/facebook/friends?ids=a,b", Wire(Api<lorvane.player.facebook.friends>().Get(["a", "b"])));
        // Thrown by Get itself, before there is a request to send.
        Assert.Throws<ArgumentException>(() => Api<lorvane.player.facebook.friends>().Get([]));
        // The credentials travel as Base64 of their UTF-8 bytes: ü is C3 BC, which gives w7w=. A
        // null device id stays in the body.
        Assert.Equal("""POST player/v3/login {"deviceId":null,"identifierType":"apple","jsonCredentials":"w7w="}""",
            Wire(Api<lorvane.player.login>().PostExecutor(null, "apple", "ü")));
        Assert.Equal("""POST identifier/v2/account {"loginType":"hashedUUID","loginId":"h","seed":"s","identifiers":[{"identifierName":"n","identifierValue":"v"}]}""",
            Wire(Api<lorvane.identifier.account>().Post("h", "s", [new("n", "v")])));
    }

    [Fact]
    public void DocumentsAndConfiguration()
    {
        // Each pair is joined by a dot and the pairs by commas. The empty last argument leaves no
        // parameter behind, unlike the empty version of liveops below.
        Assert.Equal("GET syncdatastore?namespaces=inventory.u1,quests.u1&currentTime=9",
            Wire(Api<lorvane.syncdatastore>().Get([new("inventory", "u1"), new("quests", "u1")], new DateTime(9), "")));
        // 1L << 32 is 4294967296, one more than 32 bits can hold, so this also guards the width of
        // versionValue.
        Assert.Equal("""POST syncdatastore {"Goods":{"uuid":"u1","jsonData":{"coins":1},"versionKey":"phone","versionValue":4294967296}}""",
            Wire(Api<lorvane.syncdatastore>().Post(new()
            {
                ["Goods"] = new() { uuid = "u1", jsonData = new() { ["coins"] = 1 }, versionKey = "phone", versionValue = 1L << 32 },
            })));
        Assert.Equal("GET liveops/compressed?appVersion=12.7.2&platform=android&environment=prod&version=&timestamp=5",
            Wire(Api<lorvane.liveops.compressed>().Get("12.7.2", "android", "prod", "", new DateTime(5))));
        // A null tuid is sent as an empty string, not as null.
        Assert.Equal("""POST gdpr {"ageGate":true,"tosConsentVersion":3,"gameConsent":true,"adsConsent":false,"secondsSpentUntilDecision":1.5,"timestamp":8,"tuid":""}""",
            Wire(Api<lorvane.gdpr>().Post(true, 3, true, false, 1.5f, 8, null)));
    }

    [Fact]
    public void Features()
    {
        Assert.Equal("GET clubs/members?clubId=c&eventGroupId=e&limit=5", Wire(Api<lorvane.clubs.members>().GetMemberList("c", "e", 5)));
        // Flags travel as "yes" or "no" here, and an empty cursor is still sent.
        Assert.Equal("GET clubs/search?name=a&b&limit=2&exactSearch=no&cursorStr=", Wire(Api<lorvane.clubs.search>().SearchClubsByName("a&b", "", false, 2)));
        // The null argument is left out of the body altogether.
        Assert.Equal("""POST clubs/quest/initiate {"userId":"u","clubId":"c","nextQuestId":"n","dailyCap":3,"completePrev":"yes"}""",
            Wire(Api<lorvane.clubs.quest.initiate>().InitiateQuest("c", "u", null, "n", 3, true)));
        // This enum goes out as its number, while the friendship change below goes out as its
        // name.
        Assert.Equal("""POST club_race/play_used {"eventId":"e","gameType":2}""",
            Wire(Api<lorvane.clubs.race.post_play_used>().Post("e", ClubRaceGameType.TRAVEL)));
        Assert.Equal("""POST friend_center/change_friendship {"selfTuid":"a","targetTuid":"b","change":"Remove"}""",
            Wire(Api<lorvane.friend_center.change_friendship>().Post("a", "b", lorvane.friend_center.change_friendship.FriendshipChange.Remove, 1)));
        // The arguments 0 and "" are left out of the query, and the body is an empty object.
        Assert.Equal("POST debug/loginstreak?playerId=p&utcTimezoneOffset=5.5&currentDay=3 {}", Wire(Api<lorvane.loginstreak.debug>().Post("p", 5.5, 0, 3, "")));
        Assert.Equal("GET leaderboard/V2/g1?playerId=p1&league=l2", Wire(Api<lorvane.leaderboard.V2>().GetAllPlayers("g1", "p1", "l2")));
        // The id given in fourth place makes the type "system". With the third empty and the
        // fourth null, as in the next check, there is nothing to mark and Post returns null, hence
        // the "!" here.
        Assert.Equal("""POST messages/v2/lastread {"models":[{"userId":"u","msgId":"s","conversationId":"c","msgType":"system"}]}""",
            Wire(Api<lorvane.messages.lastreadV2>().Post("u", "c", null, "s", default)!));
        Assert.Null(Api<lorvane.messages.lastreadV2>().Post("u", "c", "", null, default));
        Assert.Equal("""POST reward/claim {"tuid":"u","rewardKey":"k","source":"deeplink","rewardItems":[{"type":"COIN","subType":null,"amount":50}]}""",
            Wire(Api<lorvane.reward.claim>().Post("u", "k", [new RewardItem { rewardType = RewardType.COIN, amount = 50 }])));
    }
}
