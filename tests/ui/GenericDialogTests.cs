/*
 * Puts requests to the shared dialog services and answers them by tapping the real template, whose
 * texts are read in German. A request returns a handle that is done once the dialog is answered or
 * withdrawn, and the answer itself reaches the callback. Shown and Tap put the window's path in
 * front and pass on to DialogStage; frames must be stepped before a new dialog can be read or
 * tapped.
 */
namespace Tests.Ui;

/// <summary>The dialogs that every feature uses, with their real templates and the whole composition root.</summary>
public sealed class GenericDialogTests : IDisposable
{
    private const string Window = "standard/panel/window/";

    /// <summary>
    /// Initialisers run from top to bottom: the stage must set up the application before the next
    /// line asks Locator for a service.
    /// </summary>
    private readonly DialogStage stage = new("GenericDialogs");
    private readonly IGenericDialogManager dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();

    /// <summary>
    /// This has to follow the stage, whose constructor sets English.
    /// </summary>
    public GenericDialogTests() => Text.Inst.SetLanguageAndReadyFlag("de");

    public void Dispose()
    {
        // Text.Inst is static, so the language goes back before other tests read their texts.
        Text.Inst.SetLanguageAndReadyFlag("en");
        stage.Dispose();
    }

    [Fact]
    public void Requests_show_one_after_the_other()
    {
        var answers = new List<string>();
        var first = dialogs.Alert("error", "login_error_msg", callback_: () => answers.Add("ok"));
        var second = dialogs.Confirm("forfeit_title", "forfeit_question", callback_: yes => answers.Add($"give up {yes}"), type_: DialogType.ALERT);
        Step();
        Assert.Equal("Da ging etwas schief", Shown("ribbon/title"));
        // Tap steps 94 frames, enough for the first dialog to leave and the second to come.
        Tap("content/buttons/ok");
        Assert.True(first!.IsDone);
        Assert.Equal("Aufgeben?", Shown("ribbon/title"));
        Assert.Equal("Ja", Shown("content/buttons/yes/label"));
        Tap("content/buttons/yes");
        Assert.True(second!.IsDone);
        Assert.Equal(["ok", "give up True"], answers);
        Assert.False(dialogs.IsShowingDialog);
    }

    [Theory]
    [InlineData(IntegratedNetwork.TIME_OUT_ERROR, "Das hat zu lange gedauert.")]
    [InlineData(ZOZNetworkError.NO_INTERNET, "Der Server ist gerade nicht erreichbar.")]
    public void Words_of_the_network_have_their_texts(string words, string text)
    {
        dialogs.Alert("connection_issue", words);
        Step();
        Assert.StartsWith(text, Shown("content/message"));
    }

    [Theory]
    [InlineData("content/buttons/offer/ad", GenericDialogChoiceState.LEFT)]
    [InlineData("content/buttons/offer/coins", GenericDialogChoiceState.RIGHT)]
    [InlineData("close", GenericDialogChoiceState.CLOSE)]
    public void An_offer_is_answered_by_its_button(string button, GenericDialogChoiceState expected)
    {
        // Null until a button answers, so a tap that does nothing can't pass for one of the
        // choices.
        GenericDialogChoiceState? answer = null;
        dialogs.AdChoice("ran_out_of_coins_title", "ran_out_of_coins", callback_: choice => answer = choice);
        Step();
        Tap(button);
        Assert.Equal(expected, answer);
    }

    /// <summary>Whatever is taken back, at whatever moment, the next dialog shows.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(5, false)]
    [InlineData(60, false)]
    [InlineData(0, true)]
    [InlineData(5, true)]
    public void A_request_can_be_taken_back_at_any_time(int framesBefore, bool large)
    {
        var look = large ? GenericDialogPrefabType.Large : GenericDialogPrefabType.Legacy;
        var taken = dialogs.Alert("", "quit_msg", prefabType: look);
        var waiting = dialogs.Alert("", "please_wait", prefabType: look);
        Step(framesBefore);
        // The waiting request goes first, so nothing is left to come up when the one ahead of it
        // goes.
        dialogs.HideSpecificDialog(waiting);
        dialogs.HideSpecificDialog(taken);
        Step();
        Assert.True(taken!.IsDone && waiting!.IsDone);
        Assert.False(dialogs.IsShowingDialog);
        dialogs.Alert("whoops", "quit_msg");
        Step();
        Assert.Equal("Hoppla!", Shown("ribbon/title"));
    }

    /// <summary>The game stands still as long as a dialog shows, however it ends.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_goes_on_when_the_dialog_has_gone(bool isSwitchedOff)
    {
        var table = new GameObject("Table");
        // Inactive before the component is added, so that Lorvane doesn't wake up with it.
        table.SetActive(false);
        var game = Lorvane.Inst = table.AddComponent<Lorvane>();
        var request = dialogs.Alert("whoops", "quit_msg");
        Step();
        Assert.True(game.IsGamePaused);
        dialogs.HideSpecificDialog(request);
        Step(3);
        // Three frames into the hide, one case switches the whole dialog object off for a frame;
        // the pause has to end even so.
        stage.Dialog.SetActive(!isSwitchedOff);
        Step(1);
        stage.Dialog.SetActive(true);
        Step();
        // Lorvane.Inst is static; clearing it before the last check keeps this table from later
        // tests even if that check fails.
        Lorvane.Inst = null;
        Assert.False(game.IsGamePaused);
    }

    [Fact]
    public void An_error_keeps_others_away_until_it_is_answered()
    {
        var errors = Locator.Inst.GetRequiredService<ILorvaneDialogs>();
        CoroutineHandle? Show(string? ignore) => errors.ShowErrorRestartDialog("config_error_msg", ignore, "error_restart", "please_wait");

        var first = Show("retry");
        // While one error is open, another request isn't queued but comes back already done.
        Assert.True(Show("retry")!.IsDone);
        Step();
        Tap("content/buttons/no");
        Assert.True(first!.IsDone);

        var second = Show("retry");
        Assert.False(second!.IsDone);
        errors.HideErrorRestartDialog(ref second);
        Step();
        Assert.Null(second);
        Assert.False(dialogs.IsShowingDialog);

        errors.SetErrorDialogState(ErrorDialogState.Unavailable);
        Assert.True(Show("")!.IsDone);
    }

    private void Step(int frames = 90) => stage.Step(frames);

    /// <summary>
    /// Fails also when the part is inactive, because TextOf checks that before it reads the label.
    /// </summary>
    private string Shown(string path) => stage.TextOf(Window + path);

    private void Tap(string path) => stage.Tap(Window + path);
}
