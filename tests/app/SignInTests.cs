/*
 * Tests the debug delegate that lets developers set how Sign in with Apple answers. Its settings
 * live in the preferences under one key, so a second delegate made on the same preferences must
 * give the answers set on the first. The flags for cancelling and failing are then tried on the
 * second one.
 */
using Vexo.SignInWithApple;

namespace Tests.App;

public sealed class SignInTests
{
    [Fact]
    public async Task Developers_choose_how_the_log_in_of_a_phones_maker_answers()
    {
        var preferences = new PlayerPrefsService();
        try
        {
            // Broken JSON must not stop the constructor; the delegate then behaves like the
            // unsupported one it wraps.
            preferences.SetString(SignInWithAppleDebugDelegate.PLAYERPREFS_KEY, "{");
            var phone = new SignInWithAppleDebugDelegate(preferences, Neutral.Of<ICustomLogger>(), new SignInWithAppleNotSupported());
            Assert.False(phone.IsSupported);
            await Assert.ThrowsAsync<SignInWithAppleException>(phone.Login);

            (phone.EnableDebugging, phone.IsSupported, phone.UserInfo) = (true, true, new UserInfo { userId = "moku", userDetectionStatus = UserDetectionStatus.Unknown });
            phone.CredentialStateReturnValue = UserCredentialState.NotFound;
            var later = new SignInWithAppleDebugDelegate(preferences, Neutral.Of<ICustomLogger>(), new SignInWithAppleNotSupported());
            Assert.Equal((true, "moku", UserCredentialState.NotFound), (later.IsSupported, (await later.Login()).userId, await later.GetCredentialState("moku")));
            Assert.Equal("IsSupported: True\nUserId: moku\nCredentialState: NotFound", later.InterceptedState);

            later.ShouldCancelLogin = true;
            await Assert.ThrowsAsync<SignInWithAppleCancelledException>(later.Login);
            later.ShouldFailLogin = true;
            // ThrowsAsync wants exactly this type, so failing must win although cancelling was
            // asked for before.
            await Assert.ThrowsAsync<SignInWithAppleException>(later.Login);
        }
        finally
        {
            // Runs even after a failed check, so these settings do not reach whoever reads the key
            // next.
            preferences.SetString(SignInWithAppleDebugDelegate.PLAYERPREFS_KEY, "");
        }
    }
}
