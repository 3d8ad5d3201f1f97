using Vexo.SignInWithApple;

public partial class LorvaneFactory
{
    private static partial void AddAuthenticationServices(IServiceFactory factory) => factory.AddFactory<ISignInWithApple>(static services =>
        SignInWithAppleFactory.Create(services.GetRequiredService<IPlayerPrefsService>(), services.GetRequiredService<ICustomLogger>()));
}
