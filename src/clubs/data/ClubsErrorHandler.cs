/// <summary>
/// Turns the network error of a failed join into a ClubsOperationError with a text for the player
/// and hands it to the callback. HandleJoinError builds it through CreateClubsOperationError, which
/// gets its message from GetErrorMessage. The club matters just for a player who isn't qualified,
/// whose message names an island.
/// </summary>
public interface IJoinClubCallback
{
    void Handle(ClubModel? model, ClubsOperationError? error);
}

public class JoinClubCallback(Action<ClubModel?, ClubsOperationError?>? _handler) : IJoinClubCallback
{
    public void Handle(ClubModel? model, ClubsOperationError? error) => _handler?.Invoke(model, error);
}

/// <summary>Tells whom a club didn't take why.</summary>
public class ClubsErrorHandler(ILorvaneLoggerWrapper _logger)
{
    /// <summary>
    /// The callback gets a null model in both cases that reach it. With a club and no error there
    /// is nothing to report, so that case is logged and the callback isn't called.
    /// </summary>
    public void HandleJoinError(IJoinClubCallback callback, ZOZNetworkError? error, ClubModel? club)
    {
        // Logging comes on top: these two codes still go on to the callback below.
        if (error?.code is ZOZNetworkError.MISS_PARA or ZOZNetworkError.WRONG_CMD)
            _logger.LogError("when join club" + error);
        if (error != null)
            callback.Handle(null, CreateClubsOperationError(error, club));
        else if (club != null)
            _logger.LogError("ClubsErrorHandler.HandleJoinError() was called, but there was no error!");
        else
            callback.Handle(null, new ClubsOperationError());
    }

    /// <summary>
    /// The initializer runs after the constructor, so GetErrorMessage has the last word on
    /// alertMessage, while the title, code and message stay as the constructor set them.
    /// </summary>
    public ClubsOperationError CreateClubsOperationError(ZOZNetworkError serverError, ClubModel? club) =>
        new(serverError) { alertMessage = GetErrorMessage(serverError.code, club) };

    /// <summary>
    /// NOT_QUALIFIED with a null club fails its guard and ends in the general text, as does a null
    /// code.
    /// </summary>
    public string GetErrorMessage(string? code, ClubModel? club) => code switch
    {
        ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_TO_JOIN_NON_EXIST,
        ZOZNetworkError.CLUB_FULL => ClubsText.CLUB_TO_JOIN_FULL,
        ZOZNetworkError.AUTH_FAIL => ClubsText.MEMBER_ALREADY_JOINED,
        ZOZNetworkError.NOT_QUALIFIED when club != null => GetNotQualifiedForClubMessage(club),
        ZOZNetworkError.INVALID_TARGET => ClubsText.CLUB_INVITE_ONLY,
        ZOZNetworkError.NO_INTERNET => ClubsText.NO_INTERNET_MSG,
        ZOZNetworkError.INVITE_NOT_AUTHORIZED => ClubsText.CLUB_INVITE_NOT_AUTHORIZED,
        _ => ClubsText.UNKNOWN_ERROR_MSG,
    };

    /// <summary>Names the island that the player has to reach first.</summary>
    public string GetNotQualifiedForClubMessage(ClubModel club) =>
        IslandManager.Inst.OrNull()?.TryGetIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID, club.requiredIslandId) is { } island
            ? string.Format(Text.Inst.TranslateIfContains(ClubsText.CLUB_JOIN_NOT_QUALIFIED), $"{island.islandID} - {island.islandName}")
            : ClubsText.UNKNOWN_ERROR_MSG;
}
