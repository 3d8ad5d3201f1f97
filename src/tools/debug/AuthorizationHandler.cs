using System.Net;
using Brontal.Quorrel;

namespace Tessick.Authorization
{
    /// <summary>The one sign-in of its kind, made at the first use.</summary>
    public static class AuthFacade<T> where T : IGenericAuth, new()
    {
        private static readonly Lazy<T> Auth = new(static () => new T());

        public static bool IsLoggedIn => Auth.Value.IsLoggedIn;

        public static bool IsLoggedInSuccessful => Auth.Value.IsLoggedInSuccessful;

        public static string? GetAccessToken() => Auth.Value.GetAccessToken();

        public static void LogIn() => Auth.Value.LogIn();

        public static void LogOut() => Auth.Value.LogOut();

        public static void Update() => Auth.Value.Update();
    }

    /// <summary>What the test automation asks for its operator's token. As a component, it keeps the sign-in for the next start.</summary>
    public sealed class AuthorizationHandler : Component
    {
        private const int Pause = 10;

        private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

        public static bool IsLoggedIn => AuthFacade<GatlinOktaOAuth2>.IsLoggedIn;

        /// <summary>On a farm of devices, where nobody can sign in, the settings bring it.</summary>
        /// <exception cref="HttpRequestException">Nobody is signed in, or no longer.</exception>
        public static string GetAccessToken()
        {
            if (AutomationConfigProvider.IsAwsDeviceFarmEnvironment)
                return SignInSettings.Inst.AwsDeviceFarmAuthToken;
            return AuthFacade<GatlinOktaOAuth2>.GetAccessToken() ?? throw new HttpRequestException("Your session has expired, please try again");
        }

        /// <summary>Holds the program until the operator is signed in.</summary>
        /// <exception cref="HttpRequestException">It failed.</exception>
        public static void LogIn()
        {
            if (IsLoggedIn)
                return;
            AuthFacade<GatlinOktaOAuth2>.LogIn();
            if (!SpinWait.SpinUntil(IsComplete, Patience))
                throw new HttpRequestException("Cannot log in, timeout reached");
        }

        public static void LogOut() => AuthFacade<GatlinOktaOAuth2>.LogOut();

        protected override void OnStep() => AuthFacade<GatlinOktaOAuth2>.Update();

        private static bool IsComplete()
        {
            if (AuthFacade<GatlinOktaOAuth2>.IsLoggedInSuccessful && IsLoggedIn)
                return true;
            Thread.Sleep(Pause);
            return false;
        }
    }
}

namespace Tessick.Api
{
    /// <summary>How the automation's service answers.</summary>
    public sealed class TessickResponse
    {
        public HttpStatusCode httpStatusCode;
        public string? error;
    }
}
