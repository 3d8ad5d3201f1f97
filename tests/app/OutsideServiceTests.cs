/*
 * Runs push messages and the social login inside a running game that RoadPlayer steps forward. The
 * push test uses the registered messaging service, while the login test builds a FacebookService
 * around two fakes, Network for the social network and Accounts for the game's own accounts. The
 * fakes' properties are changed between logins to bring about each outcome. Since answers come
 * with the frames, a test has to step the player until its condition holds.
 */
using Jorn.V1_1.Networking;
using Tests.Road;

namespace Tests.App;

/// <summary>The social network and messages from outside, in the running game.</summary>
public sealed class OutsideServiceTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so the folder exists when the player is
    /// made in it.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-outside").FullName;
    private readonly RoadPlayer player;

    public OutsideServiceTests() => player = RoadPlayer.AtLevel(30, folder, 3);

    public void Dispose()
    {
        // The player goes first, as it was started on the folder that is removed next.
        player.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public async Task The_backend_reaches_who_is_in_the_game()
    {
        List<string> told = [];
        var messages = Locator.Inst.GetRequiredService<IFirebaseCloudMessagingService>();
        // Notes the type and whether the message is addressed to the current player, for example
        // "FC_COIN_SHARE True".
        messages.PushReceivedWhileRunning += message => told.Add($"{message["notificationType"]} {message["toTuid"] == PlayerData.GetPlayerData().userId}");
        messages.PushEnabledChange += enabled => told.Add($"{enabled}");
        // The first entry is the "True" of the enabled push; only then is a test message sent.
        player.StepUntil("the backend knows the way", () => told.Count > 0);

        var answer = messages.DEBUG_TestPushToThisDevice(FirebaseIntegration.Notification.FC_COIN_SHARE);
        // Message and answer may arrive in either order, so both are waited for.
        player.StepUntil("the message is there", () => told.Count > 1 && answer.IsCompleted);
        Assert.Equal(["True", "FC_COIN_SHARE True"], told);
        Assert.Equal("FC_COIN_SHARE is on its way.", await answer);
    }

    [Fact]
    public void Who_signs_in_at_the_social_network_is_in_once_the_save_is_his()
    {
        var (network, accounts) = (new Network(), new Accounts());
        // Only the network and the accounts are fakes; the other services are those of the running
        // game.
        using var facebook = new FacebookService(network, Ask<IFacebookNetConfig>(), Ask<IApplicationEvents>(), Ask<IGenericDialogManager>(), accounts);
        var entries = 0;
        facebook.LoggedIn += () => entries++;

        Assert.True(LogIn());
        Assert.Equal(("7", "Ida", "21", "True"), (facebook.me!.id, facebook.me.firstName, facebook.me.minAge, facebook.me.verified));
        // Shows that the token and the user's id reach the account check together.
        Assert.Equal("""{"AuthToken":"secret","FacebookId":"7"}""", accounts.Shown);

        // What he has allowed once may have run out.
        network.User = "8";
        // The network still counts as logged in, but its next query is refused, which has to lead
        // to a new login page.
        network.IsOutdated = true;
        Assert.True(LogIn());
        // One page for the first login and one after the refused query.
        Assert.Equal(2, network.Pages);

        // Here the network agrees but the account check does not, and the player must not stay
        // logged in.
        accounts.Answer = AcceptLoginResult.USER_CANCELLED;
        Assert.False(LogIn());
        Assert.False(facebook.IsLoggedIn);

        network.HasCancelled = true;
        Assert.False(LogIn());
        // LoggedIn came for the two accepted logins only, not for the two that ended with false.
        Assert.Equal(2, entries);

        // Logs in once and returns the outcome. The result starts as null, so that a login still
        // under way differs from one that failed, and five more steps pass before the caller looks
        // at the state.
        bool LogIn()
        {
            bool? result = null;
            facebook.LoginWithFacebook(isIn => result = isIn);
            player.StepUntil("the login ends", () => result != null);
            player.Step(5);
            return result!.Value;
        }
    }

    private static T Ask<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    /// <summary>
    /// A social network without a server: it calls back at once, within the call, and answers from
    /// its properties.
    /// </summary>
    private sealed class Network : IFacebookProxy
    {
        public string User { get; set; } = "7";

        public bool IsOutdated { get; set; }

        public bool HasCancelled { get; set; }

        /// <summary>How often its own page has shown.</summary>
        public int Pages { get; private set; }

        public bool IsInitialized => true;

        public bool IsLoggedIn { get; private set; }

        /// <summary>
        /// Id and token exist only while logged in, so a cancelled page leaves both null.
        /// </summary>
        public string? SafeUserId => IsLoggedIn ? User : null;

        public string? SafeTokenString => IsLoggedIn ? "secret" : null;

        public string? ClientAccessToken => "game|secret";

        public void Init(Action onInitComplete) => onInitComplete();

        public void ActivateApp()
        {
        }

        public void SetAutoLogAppEventsEnabled(bool isEnabled)
        {
        }

        public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<FacebookAnswer> callback)
        {
            Pages++;
            // Set before the callback, which may read it. A cancelled page reports no error; only
            // the missing login tells.
            IsLoggedIn = !HasCancelled;
            callback(new FacebookAnswer(null));
        }

        public void Get(string query, Action<FacebookAnswer> callback)
        {
            // Ignores the query and returns either an OAuthException or the profile of the current
            // User.
            callback(IsOutdated
                ? new FacebookAnswer("Log in again", new Dictionary<string, object?> { ["error"] = new Dictionary<string, object?> { ["type"] = "OAuthException" } })
                : new FacebookAnswer(null, new Dictionary<string, object?>
                {
                    ["id"] = User, ["first_name"] = "Ida", ["age_range"] = new Dictionary<string, object?> { ["min"] = 21L }, ["verified"] = true,
                }));
            // Cleared after the callback has returned, so one refusal is followed by good answers,
            // but a query made inside that callback would be refused too.
            IsOutdated = false;
        }

        public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object> parameters)
        {
        }

        public void LogOut() => IsLoggedIn = false;
    }

    /// <summary>
    /// Stands for the game's account service: it gives the preset Answer to each login and keeps
    /// the credentials it was shown last.
    /// </summary>
    private sealed class Accounts : ILorvaneAuthenticationService
    {
        public AcceptLoginResult Answer { get; set; } = AcceptLoginResult.ACCEPTED;

        public string Shown { get; private set; } = "";

        public string HashedUUID => "";

        public IReadOnlyList<LinkedIdentifier> LinkedIdentifiers => [];

        public Task<AcceptLoginResult> ValidateLogin(IAuthenticationProvider provider, AuthCredentials credentials)
        {
            Shown = credentials.ToJson();
            // Already completed, so the login never waits for the account check itself.
            return Task.FromResult(Answer);
        }

        public string GetAnalyticLoginTypes() => "";

        public bool IsGuest() => true;

        public void ForgetPlayerBefore()
        {
        }

        public bool TryGetLegacyFacebookId(out string? id)
        {
            id = null;
            return false;
        }

        public void CachePlayerHashedUUID(string hashedUUID, bool isSwitchedUser)
        {
        }

        public void PerformAutoLogin()
        {
        }

        public void Reset()
        {
        }

        public void ResetWithoutRestart()
        {
        }
    }
}
