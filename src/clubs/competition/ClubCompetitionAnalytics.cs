public interface IClubCompetitonAnalytics
{
    void TapHudBtn(string? eventId, string? groupId);

    void ShowLobby(string? eventId, string? groupId, ClubCompetitionStatus clubCompetitionStatus);

    void ShowPlayfield(string? eventId, string? groupId, int numShovels);

    void GameEndPrompt(string? eventId, string? groupId);

    void GameEndPromptLoseGame(string? eventId, string? groupId);

    void GameEndPromptContinueGame(string? eventId, string? groupId);

    void PendingShovelsCached(int shovels, string type);

    void PendingShovelsCachedCleared(string type);

    void PendingShovelsResending(int shovels, string type);
}

public sealed class ClubCompetitionAnalytics(ILorvaneAnalyticsV2Service analyticService) : IClubCompetitonAnalytics
{
    private const string ACTION = "club_competition_client";

    public void TapHudBtn(string? eventId, string? groupId) => Send("tap_hud_btn", eventId, groupId);

    public void ShowLobby(string? eventId, string? groupId, ClubCompetitionStatus clubCompetitionStatus) =>
        Send("show_lobby", eventId, groupId, clubCompetitionStatus.ToString());

    public void ShowPlayfield(string? eventId, string? groupId, int numShovels) => Send("show_playfield", eventId, groupId, number: numShovels);

    public void GameEndPrompt(string? eventId, string? groupId) => Send("game_end_prompt", eventId, groupId);

    public void GameEndPromptLoseGame(string? eventId, string? groupId) => Send("game_end_prompt_lose_game", eventId, groupId);

    public void GameEndPromptContinueGame(string? eventId, string? groupId) => Send("game_end_prompt_continue_game", eventId, groupId);

    public void PendingShovelsCached(int shovels, string type) => Send("pending_shovels_cached", type, number: shovels);

    public void PendingShovelsCachedCleared(string type) => Send("pending_shovels_cached_cleared", type);

    public void PendingShovelsResending(int shovels, string type) => Send("pending_shovels_resending", type, number: shovels);

    private void Send(string what, string? first, string? second = "", string third = "", int number = 0) =>
        analyticService.SendUIEvent(ACTION, what, first ?? "", second ?? "", third, number);
}
