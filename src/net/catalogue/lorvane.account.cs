namespace LorvaneGame.Network;

public static partial class lorvane
{
    /// <summary>The accounts of those who share an installation.</summary>
    public static class account
    {
        public class login : Endpoint
        {
            public override string Url => "account/v1/login";

            public IEndpointExecutor<Answer> Post(string name, string passphrase, bool isNew) =>
                Posting<Answer>(new Payload { name = name, passphrase = passphrase, isNew = isNew });

            public class Payload
            {
                public string? name;
                public string? passphrase;
                public bool isNew;
            }

            public class Answer
            {
                public string status = "";
                public string? idToken;
                public string? accessToken;
            }
        }
    }
}
