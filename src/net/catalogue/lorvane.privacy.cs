namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class gdpr : Endpoint
    {
        public override string Url => "gdpr";

        public IEndpointExecutor Post(bool ageGate, int tosConsentVersion, bool gameConsent, bool adsConsent, float secondsSpentUntilDecision,
            long timestamp, string? tuid) => Posting<string>(new PostPayload
        {
            ageGate = ageGate,
            tosConsentVersion = tosConsentVersion,
            gameConsent = gameConsent,
            adsConsent = adsConsent,
            secondsSpentUntilDecision = secondsSpentUntilDecision,
            timestamp = timestamp,
            tuid = tuid ?? "",
        });

        public class PostPayload
        {
            public bool ageGate;
            public int tosConsentVersion;
            public bool gameConsent;
            public bool adsConsent;
            public float secondsSpentUntilDecision;
            public long timestamp;
            public string? tuid;
        }
    }

    public static class privacy
    {
        public class ccpa : Endpoint
        {
            public override string Url => "privacy/ccpa";

            public IEndpointExecutor<CCPAModel> Post(string? playerTuid, bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted,
                bool? caResident, float secondsToDecision, long timestamp) => Posting<CCPAModel>(new PostPayload
            {
                ageGatePrivacyPolicyTOS = ageGatePrivacyPolicyTOS,
                tosConsentVersion = termsAndPrivacyVersionAccepted,
                tuid = playerTuid,
                secondsToDecision = secondsToDecision,
                isCaResident = caResident,
                timestamp = timestamp,
            });

            public class PostPayload
            {
                public bool ageGatePrivacyPolicyTOS;
                public int tosConsentVersion;
                public string? tuid;
                public float secondsToDecision;
                public bool? isCaResident;
                public long timestamp;
            }
        }

        /// <summary>The consent of players from the rest of the world.</summary>
        public class row : Endpoint
        {
            public override string Url => "privacy/row";

            public IEndpointExecutor Post(bool gameConsent, int tosConsentVersion, string? tuid, float secondsToDecision, long timestamp) =>
                Posting<string>(new PostPayload
                {
                    gameConsent = gameConsent,
                    tosConsentVersion = tosConsentVersion,
                    tuid = tuid,
                    secondsToDecision = secondsToDecision,
                    timestamp = timestamp,
                });

            public struct PostPayload
            {
                public bool gameConsent;
                public int tosConsentVersion;
                public string? tuid;
                public float secondsToDecision;
                public long timestamp;
            }
        }
    }
}
