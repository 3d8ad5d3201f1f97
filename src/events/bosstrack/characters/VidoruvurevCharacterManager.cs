/*
 * Passes the moments of the boss track on to the controllers of the loaded characters.
 * AddCharacterController sorts each controller by IsInNode into one of two lists. Events of the
 * screens name a character and go through Change to the first list, while events of the map name a
 * node index and go through DoChangeOnNode to the second, as sequences that wait for the
 * animation. A spawner has to be registered before SideloadCharacters, or that call does nothing.
 * UnloadCharacters empties both lists and makes a new load possible.
 */
using System.Collections;
using static VidoruvurevCharacterState;

/// <summary>Tells the characters of the boss track what happens: those that follow the player from screen to screen, and those on the map.</summary>
public interface IVidoruvurevCharacterManager
{
    void SideloadCharacters();

    void UnloadCharacters();

    void RegisterCharacterSpawner(VidoruvurevCharacterSpawner? spawner);

    void SetCharacterParent(VidoruvurevCharacter character, Transform parentTransform);

    void ResetCharacters();

    void ResetCharacter(VidoruvurevCharacter character);

    void ResetCharacterIfCurrentStateMatches(VidoruvurevCharacter character, VidoruvurevCharacterState state);

    bool IsCharactersLoaded { get; }

    void AddCharacterController(VidoruvurevCharacterController controller);

    void RemoveCharacterController(VidoruvurevCharacterController controller);

    IEnumerator OnCharacterDefeated(int characterInNodeIndex);

    IEnumerator OnMainViewShownAfterIntro(int characterInNodeIndex);

    IEnumerator OnMainUiShownAfterGameplay(bool wonLastLevel, int characterInNodeIndex);

    void OnLevelGameplayEntrance(VidoruvurevCharacter character);

    void OnLevelGameplayEnded(bool wonLevel, VidoruvurevCharacter character);

    void OnLevelGameplayNearWinning(VidoruvurevCharacter character);

    void OnResultsShown(bool wonLevel, VidoruvurevCharacter character);

    void OnPreGameShown(VidoruvurevCharacter character);

    IReadOnlyList<VidoruvurevCharacterController> Characters { get; }
}

/// <inheritdoc cref="IVidoruvurevCharacterManager"/>
public sealed class VidoruvurevCharacterManager(ICustomLogger logger) : IVidoruvurevCharacterManager, IDisposable
{
    /// <summary>
    /// SideloadCharacters asks the spawner for these three, so its characterPrefabs need an entry
    /// for each, or an error is logged and that one is left out.
    /// </summary>
    private static readonly VidoruvurevCharacter[] OnScreens =
        [VidoruvurevCharacter.RuzodivUrivi, VidoruvurevCharacter.FlyingPigs, VidoruvurevCharacter.Ziv];

    /// <summary>
    /// Controllers outside the map, looked up by character.
    /// </summary>
    private readonly List<VidoruvurevCharacterController> characters = [];
    /// <summary>
    /// Controllers on the map, looked up by node index, since Find doesn't search here.
    /// </summary>
    private readonly List<VidoruvurevCharacterController> nodeCharacters = [];
    private VidoruvurevCharacterSpawner? characterSpawner;

    /// <summary>
    /// Says that loading was asked for, not that it is over: the views arrive later through
    /// callbacks.
    /// </summary>
    public bool IsCharactersLoaded { get; private set; }

    public IReadOnlyList<VidoruvurevCharacterController> Characters => characters;

    public void SideloadCharacters()
    {
        if (!characterSpawner.Exists() || IsCharactersLoaded)
            return;
        // Set before the loop, so that a second call while the copies are still loading doesn't
        // ask for them again.
        IsCharactersLoaded = true;
        foreach (var character in OnScreens)
            characterSpawner.LoadCharacter(character, VidoruvurevCharacterSpawner.UNINIT_NODE, null);
    }

    public void UnloadCharacters()
    {
        if (!IsCharactersLoaded)
            return;
        IsCharactersLoaded = false;
        // ToArray takes a snapshot of both lists, so a controller that is removed from its list
        // during Unload doesn't break the loop.
        foreach (var controller in nodeCharacters.Concat(characters).ToArray())
            controller.Unload();
        nodeCharacters.Clear();
        characters.Clear();
    }

    public void RegisterCharacterSpawner(VidoruvurevCharacterSpawner? spawner) => characterSpawner = spawner;

    /// <summary>
    /// The true keeps the character where it is in the world while its parent changes. A character
    /// that isn't loaded is passed over.
    /// </summary>
    public void SetCharacterParent(VidoruvurevCharacter character, Transform parentTransform) =>
        Find(character)?.CharacterTransform.SetParent(parentTransform, true);

    public void ResetCharacters() => characters.ForEach(static controller => controller.ResetCharacter());

    public void ResetCharacter(VidoruvurevCharacter character) => Find(character)?.ResetCharacter();

    public void ResetCharacterIfCurrentStateMatches(VidoruvurevCharacter character, VidoruvurevCharacterState state)
    {
        // A character that has already gone on to another state is left alone, so a late reset
        // can't cut off what it does now.
        if (Find(character) is { } controller && controller.CurrentState == state)
            controller.ResetCharacter();
    }

    public void AddCharacterController(VidoruvurevCharacterController controller)
    {
        // Adding the same controller twice keeps one entry, so one Remove is enough to be rid of
        // it.
        if (!ListOf(controller).Contains(controller))
            ListOf(controller).Add(controller);
    }

    public void RemoveCharacterController(VidoruvurevCharacterController controller) => ListOf(controller).Remove(controller);

    /// <summary>
    /// The enum's name is written out because the bare name would mean this method; the states
    /// without a method of the same name come in through the static using.
    /// </summary>
    public IEnumerator OnCharacterDefeated(int characterInNodeIndex) => DoChangeOnNode(VidoruvurevCharacterState.OnCharacterDefeated, characterInNodeIndex);

    public IEnumerator OnMainViewShownAfterIntro(int characterInNodeIndex) =>
        DoChangeOnNode(VidoruvurevCharacterState.OnMainViewShownAfterIntro, characterInNodeIndex);

    public IEnumerator OnMainUiShownAfterGameplay(bool wonLastLevel, int characterInNodeIndex) =>
        DoChangeOnNode(wonLastLevel ? OnMainViewShownAfterWin : OnMainViewShownAfterDefeat, characterInNodeIndex);

    public void OnLevelGameplayEntrance(VidoruvurevCharacter character) => Change(VidoruvurevCharacterState.OnLevelGameplayEntrance, character);

    public void OnLevelGameplayEnded(bool wonLevel, VidoruvurevCharacter character) => Change(wonLevel ? OnLevelGameplayWon : OnLevelGameplayLoss, character);

    public void OnLevelGameplayNearWinning(VidoruvurevCharacter character) =>
        Change(VidoruvurevCharacterState.OnLevelGameplayNearWinning, character);

    public void OnResultsShown(bool wonLevel, VidoruvurevCharacter character) =>
        Change(wonLevel ? OnResultsShownWonLevel : OnResultsShownLostLevel, character);

    public void OnPreGameShown(VidoruvurevCharacter character) => Change(VidoruvurevCharacterState.OnPreGameShown, character);

    public void Dispose() => UnloadCharacters();

    /// <summary>
    /// Add and Remove both choose the list by IsInNode, so it must not change while a controller is
    /// registered, or Remove would look in the wrong list.
    /// </summary>
    private List<VidoruvurevCharacterController> ListOf(VidoruvurevCharacterController controller) => controller.IsInNode ? nodeCharacters : characters;

    /// <summary>
    /// Gives null for a character that isn't loaded, and callers then do nothing.
    /// </summary>
    private VidoruvurevCharacterController? Find(VidoruvurevCharacter character) => characters.Find(one => one.Character == character);

    private void Change(VidoruvurevCharacterState state, VidoruvurevCharacter character)
    {
        // Unknown is a mistake of the caller and gets a warning. A known character that isn't
        // loaded is passed over in silence.
        if (character == VidoruvurevCharacter.Unknown)
            logger.WarnLog("VidoruvurevCharacterManager.ChangeCharacterControllerStates() - trying to animate unknown character");
        else
            Find(character)?.ChangeState(state);
    }

    /// <summary>
    /// As an iterator it does nothing until it is run, and the controller is looked up only then.
    /// With no character on the node it ends at once, without a wait.
    /// </summary>
    private IEnumerator DoChangeOnNode(VidoruvurevCharacterState state, int atNodeIndex)
    {
        if (nodeCharacters.Find(one => one.NodeIndex == atNodeIndex) is { } controller)
            yield return controller.DoChangeStateAndWaitForAnimationComplete(state);
    }
}
