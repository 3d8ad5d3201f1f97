namespace LorvaneGame.Network;

public static partial class lorvane
{
    /// <summary>The accounts of those who share an installation.</summary>
    public static class account
    {
        /// <summary>What a page of the maker's would do in a browser: somebody says who he is, and is sent back into the game.</summary>
        public class login : Endpoint
        {
            public override string Url => "account/v1/login";

            /// <param name="page">The query of the page's address.</param>
            public IEndpointExecutor<Answer> Post(string page, string name, string passphrase, bool isNew) =>
                Posting<Answer>(new Payload { page = page, name = name, passphrase = passphrase, isNew = isNew });

            public class Payload
            {
                public string? page;
                public string? name;
                public string? passphrase;
                public bool isNew;
            }

            public class Answer
            {
                public string status = "";
                public string? redirect;
            }
        }

        /// <summary>Turns the code of a login into what the account is known by.</summary>
        public class tokens : Endpoint
        {
            public override string Url => "identity/v1/auth/OKTA/authorize";

            public IEndpointExecutor<JwtResponse> Get(string code, string redirectUri, string verifier) =>
                Getting<JwtResponse>(new() { { "code", code }, { "redirectUri", redirectUri }, { "state", verifier } });

            public class JwtResponse
            {
                public string? access_token;
                public string? id_token;
            }
        }
    }
}
