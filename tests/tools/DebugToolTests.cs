using System.Net;
using System.Net.Sockets;
using System.Text.RegularExpressions;
using ChaosMonkey;
using Tessick.Authorization;
using Tests.Framework;

namespace Tests.Tools;

public sealed class DebugToolTests : IDisposable
{
    private const string Token = "eyJhbGciOiJub25lIn0.eyJzdWIiOiJvcGVyYXRvciJ9.c2lnbmF0dXJl";

    private readonly OwnFolder folder = new();
    private readonly GameHost game = new();
    private readonly Action<string> browserBefore = Application.OpenUrl;

    public void Dispose()
    {
        AuthorizationHandler.LogOut();
        game.Dispose();
        Application.OpenUrl = browserBefore;
        folder.Dispose();
    }

    /// <summary>Armed for these kinds and places, what happens to somebody who asks for each of the three: an exception, a delay, an action.</summary>
    [Theory]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Any }, new[] { Categories.Network }, Categories.Network, true, true, true)]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Any }, new[] { Categories.Network }, Categories.ClubEntry, false, false, false)]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Any }, new[] { Categories.All }, Categories.Network, false, false, false)]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Delay }, new[] { Categories.ClubEntry }, Categories.ClubEntry, false, true, false)]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Custom, TriggerTypes.Excption }, new[] { Categories.All, Categories.ClubEntry }, Categories.ClubEntry, true, false, true)]
    [InlineData(Trigger.Always, null, new[] { Categories.Network }, Categories.Network, false, false, false)]
    [InlineData(Trigger.Always, new[] { TriggerTypes.Any }, new Categories[0], Categories.Network, false, false, false)]
    [InlineData(Trigger.Off, new[] { TriggerTypes.Any }, new[] { Categories.Network }, Categories.Network, false, false, false)]
    public void FaultsStrikeWhereTheyAreSwitchedOn(Trigger trigger, TriggerTypes[]? types, Categories[] places, Categories asked, bool throws, bool delays, bool acts)
    {
        var monkey = new ChaosMonkey.ChaosMonkey();
        monkey.TurnOn(trigger, types, places);
        var hasActed = false;
        monkey.MayTriggerChaos(asked, () => hasActed = true);
        var failure = Record.Exception(() => monkey.MayTriggerChaos(asked));

        Assert.Equal(throws ? $"The ChaosMonkey has struck!  Category:{asked}" : null, failure?.Message);
        Assert.Equal(acts, hasActed);
        Assert.InRange(monkey.MayTriggerChaos(asked, 5, 60), delays ? 5 : 0, delays ? 59 : 0);
    }

    [Fact]
    public void FaultsStayAsTheyWereSwitchedOnUntilTheyAreOff()
    {
        var monkey = new ChaosMonkey.ChaosMonkey();
        monkey.TurnOn(Trigger.Random, [TriggerTypes.Any], [Categories.Network]);
        monkey.TurnOn(Trigger.Always, null, []);
        Assert.Equal("Trigger:Random | Categories:Network, | TriggerTypes:Any,", $"{monkey}");

        Chance.Seed(1);
        var strikes = 0;
        for (var i = 0; i < 1000; i++)
            monkey.MayTriggerChaos(Categories.Network, () => strikes++);
        Assert.InRange(strikes, 150, 250);

        monkey.TurnOff();
        Assert.Equal("Trigger:Off | No Categories | TriggerTypes:Any,", $"{monkey}");
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1023, "1023 B")]
    [InlineData(1024, "1.0 KB")]
    [InlineData(1048575, "1024.0 KB")]
    [InlineData(1048576, "1.00 MB")]
    [InlineData(1L << 30, "1024.00 MB")]
    public void SizesAreTold(long size, string told) => Assert.Equal(told, MemoryPerfUtils.FormatBytes(size));

    [Fact]
    public void AnOperatorSignsInThroughTheBrowserAndStaysSignedIn()
    {
        BrowseWith(state => $"access_token={Token}&token_type=bearer&expires_in=3600&state={state}");
        AuthorizationHandler.LogIn();
        Assert.Equal($"Bearer {Token}", AuthorizationHandler.GetAccessToken());

        new GameObject().AddComponent<AuthorizationHandler>();
        game.Step();
        Assert.DoesNotContain(Directory.GetFiles(folder.Path), file => File.ReadAllText(file).Contains(Token));
        var kept = (Preferences.GetString("GatlinAccessToken"), Preferences.GetString("GatlinExpirationTime"));
        AuthorizationHandler.LogOut();
        Assert.Throws<HttpRequestException>(AuthorizationHandler.GetAccessToken);

        Preferences.SetString("GatlinAccessToken", kept.Item1);
        Preferences.SetString("GatlinExpirationTime", kept.Item2);
        Assert.Equal($"Bearer {Token}", AuthorizationHandler.GetAccessToken());
        AuthorizationHandler.LogOut();
        Preferences.SetString("GatlinAccessToken", kept.Item1);
        Preferences.SetString("GatlinExpirationTime", "2020-01-01 00:00:00.000");
        Assert.False(AuthorizationHandler.IsLoggedIn);
    }

    [Theory]
    [InlineData($"access_token={Token}&expires_in=3600&state=STATEx", "States are different")]
    [InlineData($"access_token={Token}&expires_in=3600", "States are different")]
    [InlineData($"access_token={Token}&expires_in=soon&state=STATE", "Error parsing token seconds")]
    [InlineData("access_token=eyJ.eyJ&expires_in=3600&state=STATE", "Access Token has different parts number than expected: 2")]
    [InlineData("access_token=a.b.c&expires_in=3600&state=STATE", "Parts startings is not the expected one")]
    public void NobodySignsInWithAnAnswerThatIsntTheServices(string fragment, string told)
    {
        BrowseWith(state => fragment.Replace("STATE", state));
        new GatlinOktaOAuth2().LogIn();
        game.StepUntil(() =>
        {
            lock (game.Entries)
                return game.Entries.Exists(entry => entry.Message == told);
        });
        Assert.False(AuthorizationHandler.IsLoggedIn);
    }

    [Fact]
    public void ARefusalIsTold()
    {
        BrowseWith(static _ => "", "?error=access_denied");
        Assert.Equal("OAuth authorization error: access_denied", Assert.Throws<HttpRequestException>(AuthorizationHandler.LogIn).Message);
    }

    /// <summary>Comes back from the service with what is behind the "#", and does what the page's script would.</summary>
    private static void BrowseWith(Func<string, string> fragment, string query = "")
    {
        GameContent.Open();
        SignInSettings.Inst.GatlinRedirectPort = FreePort();
        Application.OpenUrl = address => Task.Run(async () =>
        {
            var home = Uri.UnescapeDataString(Regex.Match(address, "redirect_uri=([^&]+)").Groups[1].Value);
            using var browser = new HttpClient();
            if (!(await browser.GetStringAsync(home + query)).Contains("location.href"))
                return;
            await browser.PostAsync(home, new StringContent($"{home}#{fragment(Regex.Match(address, "&state=([^&]+)").Groups[1].Value)}"));
        });
    }

    /// <summary>Below those that the system gives at any moment to whoever calls out.</summary>
    private static int FreePort()
    {
        for (var port = 20000 + Environment.ProcessId % 10000; ; port++)
            try
            {
                using var probe = new TcpListener(IPAddress.Loopback, port);
                probe.Start();
                return port;
            }
            catch (SocketException)
            {
            }
    }
}
