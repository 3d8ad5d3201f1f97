namespace Brontal.Ads;

public sealed class AdsPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(140, "com.brontal.sdk.ads", "ads", "10.2.1"))
{
    /// <summary>None before the SDK has been set up.</summary>
    public static IAdsApi? AdsApi => BrontalServiceFactory.GetServiceIfExists<IAdsApi>();

    public override void Init()
    {
        FilmNetwork.Install();
        BrontalServiceFactory.Register<IAdsApi>(new AdsApi());
    }
}
