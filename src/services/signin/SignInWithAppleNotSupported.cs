namespace Vexo.SignInWithApple;

public static class SignInWithAppleFactory
{
    public static ISignInWithApple Create(IPlayerPrefsService playerPrefs, ICustomLogger logger) => CreateImplementation();

    public static ISignInWithApple CreateImplementation() => new SignInWithAppleNotSupported();
}

/// <summary>Everywhere but on that maker's phones. The calls themselves fail, not what they would return.</summary>
public sealed class SignInWithAppleNotSupported : ISignInWithApple
{
    public bool IsSupported => false;

    public Task<UserInfo> Login() => throw new SignInWithAppleException("Apple Login not supported on this platform");

    public Task<UserCredentialState> GetCredentialState(string userId) =>
        throw new SignInWithAppleException("Apple GetCredentialState not supported on this platform");
}
