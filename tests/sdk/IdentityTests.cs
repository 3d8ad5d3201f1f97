using Brontal;
using Brontal.Notifications;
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
        List<string?> heard = [];
        BrontalServiceFactory.GetService<UserIdProvider>().OnUserIdChanged += heard.Add;
        NotificationPackage.NotificationApi!.OnPushTokenReceived += heard.Add;

        foreach (var player in new[] { "Ines", "Ines", "Otto" })
        {
            PlayerData.GetPlayerData().userId = player;
            new BrontalPlatformStartupStep().RunStep(null!).MoveNext();
        }
        foreach (var token in new[] { "", "a", "a", "b" })
            NotificationPackage.NotificationApi.HandleNativePushToken(token);

        Assert.Equal(["Ines", "Otto", "a", "b"], heard);
    }
}
