namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static partial class player
    {
        /// <summary>The accounts of other services that lead back to a player.</summary>
        public static class linkedIdentifiers
        {
            public class check : AuthEndpoint
            {
                public override string Url => "player/linkedIdentifiers/v4/check";

                public IEndpointExecutor<ResponseStatus> GetExecutor(string hashedUUID, string identifierType, string identifierValue, string jsonCredentials)
                {
                    var payload = new Payload
                    {
                        hashedUUID = Validation.CheckString(hashedUUID, nameof(hashedUUID)),
                        identifierType = Validation.CheckString(identifierType, nameof(identifierType)),
                        identifierValue = Validation.CheckString(identifierValue, nameof(identifierValue)),
                        jsonCredentials = Encoded(Validation.CheckString(jsonCredentials, nameof(jsonCredentials))),
                    };
                    RegisterImporter<string, ResponseStatus>(JsonImporters.ResponseStatus);
                    return new EndpointExecutor<ResponseStatus>(this, network) { requestMethod = RequestMethod.POST, body = payload };
                }

                public Task<ResponseStatus> Post(string hashedUUID, string identifierType, string identifierValue, string jsonCredentials) =>
                    GetExecutor(hashedUUID, identifierType, identifierValue, jsonCredentials).Exec();

                public struct Payload
                {
                    public string? hashedUUID;
                    public string? identifierType;
                    public string? identifierValue;
                    public string? jsonCredentials;
                }

                public enum ResponseStatus
                {
                    linked_to_provided_player,
                    linked_to_a_different_player,
                    not_linked_to_any_player_but_player_already_linked_to_this_type,
                    not_linked_to_any_player,
                }

                public static class JsonImporters
                {
                    public static ResponseStatus ResponseStatus(string value) => Enum.Parse<ResponseStatus>(value);
                }
            }

            public class link : AuthEndpoint
            {
                public override string Url => "player/linkedIdentifiers/v4/link";

                public IEndpointExecutor<string> PostExecutor(string hashedUUID, string identifierType, string jsonCredentials) =>
                    new EndpointExecutor<string>(this, network)
                    {
                        requestMethod = RequestMethod.POST,
                        body = new Payload
                        {
                            hashedUUID = Validation.CheckString(hashedUUID, nameof(hashedUUID)),
                            identifierType = Validation.CheckString(identifierType, nameof(identifierType)),
                            jsonCredentials = Encoded(Validation.CheckString(jsonCredentials, nameof(jsonCredentials))),
                        },
                    };

                public Task Post(string hashedUUID, string identifierType, string jsonCredentials) =>
                    PostExecutor(hashedUUID, identifierType, jsonCredentials).Exec();

                public struct Payload
                {
                    public string? hashedUUID;
                    public string? identifierType;
                    public string? jsonCredentials;
                }
            }
        }

        public class login : AuthEndpoint
        {
            public override string Url => "player/v3/login";

            public IEndpointExecutor<string> PostExecutor(string? deviceId, string identifierType, string jsonCredentials) =>
                new EndpointExecutor<string>(this, network)
                {
                    requestMethod = RequestMethod.POST,
                    body = new PostPayload
                    {
                        deviceId = deviceId,
                        identifierType = Validation.CheckString(identifierType, nameof(identifierType)),
                        jsonCredentials = Encoded(Validation.CheckString(jsonCredentials, nameof(jsonCredentials))),
                    },
                };

            public Task<string> Post(string? deviceId, string identifierType, string jsonCredentials) =>
                PostExecutor(deviceId, identifierType, jsonCredentials).Exec();

            public struct PostPayload
            {
                public string? deviceId;
                public string? identifierType;
                public string? jsonCredentials;
            }
        }
    }

    public static class identifier
    {
        public class account : Endpoint
        {
            public override string Url => "identifier/v2/account";

            public IEndpointExecutor Post(string? hasedUUID, string? seed, List<Identifier> identifiers) =>
                Posting<string>(new Payload { loginId = hasedUUID, seed = seed, identifiers = identifiers });

            public class Payload
            {
                public readonly string loginType = "hashedUUID";
                public string? loginId;
                public string? seed;
                public List<Identifier>? identifiers;
            }

            public class Identifier(string identifierName, string identifierValue)
            {
                public readonly string identifierName = identifierName;
                public readonly string identifierValue = identifierValue;
            }
        }

        public static class device_id
        {
            public class delete : Endpoint
            {
                public override string Url => "identifier/device_id/delete";

                public IEndpointExecutor Post(string cids_payload) => Posting<string>((object)cids_payload);
            }
        }

        public class seed : Endpoint
        {
            public override string Url => "identifier/seed";

            public IEndpointExecutor<GuestSeedModel> Get(Dictionary<string, string> queryParams)
            {
                QueryParams query = [];
                foreach (var (name, value) in queryParams)
                    query.Add(name, value);
                return Getting<GuestSeedModel>(query);
            }

            public class GuestSeedModel
            {
                public string identifierName = "";
                public string identifierValue = "";
                public string seed = "";
            }
        }
    }
}
