/*
 * Passes the player's identity, device token, sharing consent and deep links on to the attribution
 * partner. Init connects deep links and registers a service behaviour; its Start subscribes to the
 * consent, user and device providers and hands over their present values. Identity and token go
 * through TryLearn, which stores what is new in a shared dictionary, and that dictionary goes
 * along with the events sent.
 */
namespace Brontal.Attribution;

/// <summary>Keeps the partner informed of who plays, and of what the player allows.</summary>
public sealed class AttributionPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(80, "com.brontal.sdk.attribution", "attribution", "2.2.0"))
{
    public override void Init()
    {
        // Links are forwarded unchecked, as OpenLink itself decides whether a link is one of the
        // partner's.
        BrontalServiceFactory.GetService<CoreApi>().OnDeepLinkRequested += static link => AttributionVendor.Instance.OpenLink(link);
        ServiceBehaviourRegister.Add(new AttributionServiceBehaviour(BrontalServiceFactory.GetService<IEngineFacade>()));
    }

    private sealed class AttributionServiceBehaviour(IEngineFacade engineFacade) : AbstractServiceBehaviour(engineFacade)
    {
        /// <summary>
        /// Grows over the run and is sent whole: once user "u1" and token "t1" are learnt, the next
        /// event carries both.
        /// </summary>
        private readonly Dictionary<string, string> known = [];

        public override int Priority => 10000;

        public override void Start()
        {
            var consent = BrontalServiceFactory.GetService<DataSharingConsentProvider>();
            AttributionVendor.Instance.SetSharing(consent.IsConsentGranted);
            consent.OnConsentStatusChanged += static changed => AttributionVendor.Instance.SetSharing(changed.IsGranted);
            var user = BrontalServiceFactory.GetService<UserIdProvider>();
            user.OnUserIdChanged += SetUserId;
            // The subscription reports changes alone, so a value that was there before Start has
            // to be passed by hand. If it is still null or empty, TryLearn drops it.
            SetUserId(user.UserId);
            var device = BrontalServiceFactory.GetService<DeviceTokenProvider>();
            device.OnDeviceTokenChanged += SetDeviceToken;
            SetDeviceToken(device.DeviceToken);
        }

        private void SetUserId(string? userId)
        {
            if (!TryLearn("user_id", userId))
                return;
            // The id is set before the event goes out, so the partner can already assign the event
            // to this user.
            AttributionVendor.Instance.SetCustomerUserId(userId!);
            AttributionVendor.Instance.SendEvent("brontal_set_user_id", known);
        }

        private void SetDeviceToken(string? token)
        {
            if (TryLearn("device_token", token))
                AttributionVendor.Instance.SendEvent("brontal_set_props", known);
        }

        /// <summary>False if there is nothing new in it.</summary>
        private bool TryLearn(string key, string? value)
        {
            // Null and empty values never overwrite a known one, and a repeated value sends no
            // second event.
            if (string.IsNullOrEmpty(value) || known.GetValueOrDefault(key) == value)
                return false;
            known[key] = value;
            return true;
        }
    }
}
