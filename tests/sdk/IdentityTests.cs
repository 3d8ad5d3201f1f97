/*
 * Runs the SDK in an SdkHost against the fixture's backend, changes who is playing, and looks at
 * what follows for listeners, consent and configuration. The player reaches the SDK either
 * directly through SetProfileUserId or through PlayerData and the startup step. Requests and their
 * answers need frames, so a test steps the host before it reads a result that comes from a server.
 * The SDK's entry points are static, which is why each test opens a host of its own and disposes
 * it at the end.
 */
using System.Text.Json.Nodes;
using Brontal;
using Brontal.Notifications;
using Desktop;
using LorvaneGame.GDPR;
using Server;

namespace Tests.Sdk;

public sealed class IdentityTests : IDisposable
{
    private readonly BackendFixture backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>Whatever counts "once a player" begins anew when it hears of another.</summary>
    [Fact]
    public void The_SDK_hears_of_a_player_and_of_a_way_to_reach_him_only_when_they_are_new()
    {
        using var host = new SdkHost(backend, backend.NewFolder());
        // Both events write into one list, so the final comparison checks their order as well as
        // that repeats and the empty token are left out.
        List<string?> heard = [];
        BrontalServiceFactory.GetService<UserIdProvider>().OnUserIdChanged += heard.Add;
        NotificationPackage.NotificationApi!.OnPushTokenReceived += heard.Add;

        foreach (var player in new[] { "Ines", "Ines", "Otto" })
        {
            PlayerData.GetPlayerData().userId = player;
            // One MoveNext runs the step up to its first yield, or to its end if it has none, and
            // that has to be enough for the SDK to learn the id.
            new BrontalPlatformStartupStep().RunStep(null!).MoveNext();
        }
        foreach (var token in new[] { "", "a", "a", "b" })
            NotificationPackage.NotificationApi.HandleNativePushToken(token);

        Assert.Equal(["Ines", "Otto", "a", "b"], heard);
    }

    /// <summary>One who leaves has no id. An id that takes the place of another is the same player's.</summary>
    [Fact]
    public void Each_player_here_says_for_himself_who_may_have_his_data()
    {
        using var host = new SdkHost(backend, backend.NewFolder());
        CorePackage.CoreApi!.SetProfileUserId("Ines");
        CorePackage.ConsentApi!.SetDataSharingGranted(false);
        // The lambda changes the player as it goes, so ToArray runs it once and in order. Ines has
        // refused: null, Otto and null again read as granted, Ines reads as refused, and "Ines
        // anew", which follows her id with no null between, inherits the refusal.
        var found = new[] { null, "Otto", null, "Ines", "Ines anew" }.Select(static next =>
        {
            CorePackage.CoreApi!.SetProfileUserId(next);
            return CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing);
        }).ToArray();
        Assert.Equal([true, true, true, false, false], found);
    }

    /// <summary>His record is there before the SDK hears who plays.</summary>
    [Fact]
    public void In_Europe_an_answer_from_another_device_takes_the_place_of_an_older_one_given_here()
    {
        using var host = new SdkHost(backend, backend.NewFolder());
        CorePackage.CoreApi!.SetProfileUserId("Ines");
        CorePackage.ConsentApi!.SetDataSharingGranted(false);
        // Signing out first makes the startup step below bring Ines in as a new arrival. Otherwise
        // it would only repeat the id already set.
        CorePackage.CoreApi.SetProfileUserId(null);
        var player = PlayerData.GetPlayerData();
        (player.userId, player.gdprData) = ("Ines", new GDPRPlayerData { IsInEU = true, gameConsentOk = true, adsConsentOk = true });
        AdsConsent.TellSdk();
        new BrontalPlatformStartupStep().RunStep(null!).MoveNext();
        Assert.True(CorePackage.ConsentApi.IsGranted(PlayerConsentData.DataSharing));
    }

    [Fact]
    public void What_a_player_has_said_on_one_device_holds_on_the_next()
    {
        var player = (string)backend.SignUp()["uuid"]!;
        // The refusal is stored only on the backend. This host is never told of it directly, so
        // the false below has to come from the server's answer.
        backend.Post("gdpr", new JsonObject { ["adsConsent"] = false });
        using var host = new SdkHost(backend, backend.NewFolder());
        host.Enable();
        host.Step(10);
        CorePackage.CoreApi!.SetProfileUserId(player);
        host.Step(100);
        Assert.False(CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing));
    }

    /// <summary>Both play against a server that is neither's own.</summary>
    [Fact]
    public void A_second_installation_asks_where_the_player_has_said_it()
    {
        var player = (string)backend.SignUp()["uuid"]!;
        backend.Post("gdpr", new JsonObject { ["adsConsent"] = false });
        var before = Application.DataFolder;
        // The second backend gets a folder of its own and the address of a port that leads to the
        // first, where the refusal is stored.
        Application.DataFolder = backend.NewFolder();
        using var port = new BackendPort(backend.Backend);
        using var second = EmbeddedBackend.Start(port.Address);
        try
        {
            second.Connect();
            // The SdkHost constructor installs a handler that leads straight to the first backend.
            // The one in place after Connect is kept here and put back, so that the SDK talks to
            // the second installation.
            var network = NetworkDoor.Handler;
            using var host = new SdkHost(backend, Application.DataFolder);
            NetworkDoor.Handler = network;
            host.Enable();
            CorePackage.CoreApi!.SetProfileUserId(player);
            host.StepUntil(static () => !CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing));
        }
        finally
        {
            // The host is disposed when the try block ends and puts back the folder it found,
            // which is the temporary one. Only then does this restore the folder from before the
            // test.
            Application.DataFolder = before;
            Resources.UnloadAll();
        }
    }

    /// <summary>The maker's service knows nothing of it yet when it is asked.</summary>
    [Fact]
    public void What_a_player_says_outlasts_every_answer_that_was_under_way_or_is_for_another()
    {
        var (answer, delay) = ("true", TimeSpan.Zero);
        // The lambda reads both variables at each request, so assigning them later changes the
        // answers that follow. Null lets a request through to the backend.
        using var host = new SdkHost(backend, backend.NewFolder(), request => request.Path.EndsWith("/data_sharing_consent", StringComparison.Ordinal)
            ? new() { Instead = Reply.Text(answer), Delay = delay } : null);
        host.Enable();
        host.Step(10);
        CorePackage.ConsentApi!.SetDataSharingGranted(false);
        // The service keeps answering true, yet the refusal just given here has to win.
        Assert.False(IsGrantedSoon("Ines"));

        // For Otto the answer is also late: he refuses after the question may have gone out, and a
        // true that arrives afterwards must not undo that.
        delay = TimeSpan.FromSeconds(1);
        CorePackage.CoreApi!.SetProfileUserId(null);
        CorePackage.CoreApi.SetProfileUserId("Otto");
        host.Step(10);
        CorePackage.ConsentApi.SetDataSharingGranted(false);
        Assert.False(IsGrantedSoon("Otto"));

        answer = "false";
        CorePackage.CoreApi.SetProfileUserId(null);
        CorePackage.CoreApi.SetProfileUserId("Ines");
        host.Step(10);
        // Now the service says false when asked about Ines, and she leaves. Anna, who has refused
        // nothing, must not be given that answer.
        CorePackage.CoreApi.SetProfileUserId(null);
        Assert.True(IsGrantedSoon("Anna"));

        bool IsGrantedSoon(string player)
        {
            CorePackage.CoreApi!.SetProfileUserId(player);
            host.Step(100);
            return CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing);
        }
    }

    [Fact]
    public void The_next_player_gets_a_configuration_of_his_own()
    {
        List<string> asked = [];
        using var host = new SdkHost(backend, backend.NewFolder(), request =>
        {
            if (request.Path.EndsWith("/configuration", StringComparison.Ordinal))
                asked.Add((string)JsonNode.Parse(request.Body)!["userId"]!);
            // Null leaves each request untouched; the lambda only notes whose configuration is
            // wanted.
            return null;
        });
        CorePackage.CoreApi!.SetProfileUserId("Ines");
        host.Enable();
        host.StepUntil(() => asked.Count == 1);
        // Signing out must ask for nothing. A request made without a player would add a third
        // entry to the list.
        foreach (var next in new[] { null, "Otto" })
        {
            CorePackage.CoreApi.SetProfileUserId(next);
            host.Step(10);
        }
        Assert.Equal(["Ines", "Otto"], asked);
    }
}
