/// <summary>Who this app is to stores and backend.</summary>
public interface IVexoAppInfo
{
    string ProductName { get; }

    string AppPrefixId { get; }

    string BoostPrefixId { get; }

    Version AppVersion { get; }

    string IosPlatformId { get; }

    string GameKeyword { get; }

    string AppRegKey { get; }

    string GuestUserPrefix { get; }
}
