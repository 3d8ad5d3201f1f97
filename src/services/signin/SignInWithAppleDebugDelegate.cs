using Halcyra.Utils.Json;

namespace Vexo.SignInWithApple;

/// <summary>Answers in the place of another log-in, as developers have chosen, and remembers what was answered last.</summary>
public sealed class SignInWithAppleDebugDelegate(IPlayerPrefsService playerPrefs, ICustomLogger logger, ISignInWithApple innerSignInWithApple) : ISignInWithApple
{
    public const string PLAYERPREFS_KEY = "SignInWithAppleDebugDelegate";

    private InterceptedStateValues interceptedState;
    private bool hasPlayerPrefsBeenLoaded;
    private Options options;

    public bool EnableDebugging
    {
        get => Loaded.IsDebuggingEnabled;
        set => Change((ref Options one) => one.IsDebuggingEnabled = value);
    }

    public UserCredentialState CredentialStateReturnValue
    {
        get => Loaded.CredentialState;
        set => Change((ref Options one) => one.CredentialState = value);
    }

    public UserInfo UserInfo
    {
        get => Loaded.UserInfo;
        set => Change((ref Options one) => one.UserInfo = value);
    }

    public bool ShouldFailLogin
    {
        get => Loaded.ShouldFailLogin;
        set => Change((ref Options one) => one.ShouldFailLogin = value);
    }

    public bool ShouldCancelLogin
    {
        get => Loaded.ShouldCancelLogin;
        set => Change((ref Options one) => one.ShouldCancelLogin = value);
    }

    public bool IsSupported
    {
        get
        {
            interceptedState.IsSupported = null;
            var answer = EnableDebugging ? options.IsSupported : innerSignInWithApple.IsSupported;
            interceptedState.IsSupported = answer;
            return answer;
        }
        set => Change((ref Options one) => one.IsSupported = value);
    }

    public string InterceptedState =>
        $"IsSupported: {interceptedState.IsSupported}\nUserId: {interceptedState.UserInfo.userId}\nCredentialState: {interceptedState.CredentialState}";

    private Options Loaded
    {
        get
        {
            if (!hasPlayerPrefsBeenLoaded)
                Load();
            return options;
        }
    }

    public async Task<UserInfo> Login()
    {
        interceptedState.UserInfo = default;
        var answer = EnableDebugging ? DebugLogin() : await innerSignInWithApple.Login();
        interceptedState.UserInfo = answer;
        return answer;
    }

    public async Task<UserCredentialState> GetCredentialState(string userId)
    {
        interceptedState.CredentialState = null;
        var answer = !EnableDebugging ? await innerSignInWithApple.GetCredentialState(userId)
            : options.ShouldFailGetCredentialState ? throw new SignInWithAppleException("test failing get credentials")
            : options.CredentialState;
        interceptedState.CredentialState = answer;
        return answer;
    }

    private UserInfo DebugLogin() => options switch
    {
        { ShouldFailLogin: true } => throw new SignInWithAppleException("test failing login"),
        { ShouldCancelLogin: true } => throw new SignInWithAppleCancelledException(),
        _ => options.UserInfo,
    };

    /// <summary>Tried once: what can't be read leaves the defaults.</summary>
    private void Load()
    {
        hasPlayerPrefsBeenLoaded = true;
        try
        {
            if (playerPrefs.GetString(PLAYERPREFS_KEY, "") is { Length: > 0 } stored)
                options = JsonText.Read<Options>(stored);
        }
        catch (Exception exception)
        {
            logger.LogException(exception);
        }
    }

    private void Change(Setter set)
    {
        _ = Loaded;
        set(ref options);
        playerPrefs.SetString(PLAYERPREFS_KEY, JsonText.Write(options));
    }

    private delegate void Setter(ref Options options);

    public struct Options
    {
        public UserCredentialState CredentialState;
        public UserInfo UserInfo;
        public bool IsSupported;
        public bool ShouldFailGetCredentialState;
        public bool ShouldFailLogin;
        public bool ShouldCancelLogin;
        public bool IsDebuggingEnabled;
    }

    public struct InterceptedStateValues
    {
        public bool? IsSupported;
        public UserInfo UserInfo;
        public UserCredentialState? CredentialState;
    }
}
