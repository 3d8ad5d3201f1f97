/*
 * Buttons that each start one kind of race game by passing it to the button group. The base class
 * forwards the click and removes attack and repair buttons when those features are off. The attack
 * button adds a sleep: it follows the time from which the club may attack again, hands that to the
 * cooldown view, and on waking depends on whether there is a target.
 */
using static LorvaneActiveGameInfo;

/// <summary>Begins one kind of game for the race.</summary>
public abstract class BaseClubRacePlayButtonView : Component
{
    public ClubRacePlayButtonGroupView? playButtonGroupView;

    protected abstract LorvaneGameSubType GameSubType { get; }

    protected static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <summary>Wired to the button.</summary>
    public void OnPlayButtonClicked() => playButtonGroupView!.OnPlayButtonClicked(GameSubType);

    protected override void OnCreated()
    {
        // The "or" belongs to the pattern and binds before the "&&", so the feature test applies
        // to attack and repair alike. Other kinds stay visible.
        if (GameSubType is LorvaneGameSubType.ClubRace_Attack or LorvaneGameSubType.ClubRace_Repair && !Race.AttackAndRepairFeaturesEnabled())
            GameObject.SetActive(false);
    }
}

public class ClubRacePlayButtonView : BaseClubRacePlayButtonView
{
    public LorvaneGameSubType gameSubType;

    protected override LorvaneGameSubType GameSubType => gameSubType;
}

/// <summary>Sleeps after an attack, and while there is nobody to attack.</summary>
public class ClubRaceAttackPlayButtonView : BaseClubRacePlayButtonView
{
    public ClubRacePlayButtonCooldownView? playGameCooldownView;
    public BetterButton? button;
    public Image? icon;

    /// <summary>Of the picture, while the button sleeps.</summary>
    public Color disabledColor = new(0.7f, 0.7f, 0.7f, 1);

    /// <summary>
    /// The time last given to the cooldown view. Race changes that bring the same time don't start
    /// the count again.
    /// </summary>
    private DateTime cachedAttackAvailableUTC;
    private bool isInCooldown;
    private Color iconDefaultColor;

    protected override LorvaneGameSubType GameSubType => LorvaneGameSubType.ClubRace_Attack;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Has to be read before the first SetInteractable, which may paint the icon in the
        // disabled colour and so lose the usual one.
        iconDefaultColor = icon!.Color;
        CheckIfAttackAvailableOrInitializeCooldown(true);
    }

    protected override void OnEnabled() => Race.OnClubRaceChanged += OnClubRaceChanged;

    protected override void OnDisabled() => Race.OnClubRaceChanged -= OnClubRaceChanged;

    private void OnClubRaceChanged(ClubRace? changed) => CheckIfAttackAvailableOrInitializeCooldown(false);

    private void CheckIfAttackAvailableOrInitializeCooldown(bool calledFromAwake)
    {
        if (!Race.AttackAndRepairFeaturesEnabled())
            return;
        // The comparison is between a nullable and a plain time. No club gives null, which differs
        // from any cached value, so the cooldown is started with the default time, long past, and
        // ends without a wait.
        if (Race.GetMyClub()?.attackAvailableUTC is var available && available != cachedAttackAvailableUTC)
            InitializeCooldown(available ?? default);
        else if (calledFromAwake)
            playGameCooldownView!.Hide();
        // During a cooldown the button stays asleep whatever the targets are. They are looked at
        // again when the time is up.
        if (!isInCooldown)
            SetInteractable(IsTargetThere);
    }

    private static bool IsTargetThere => Services.Of<IClubRaceDataService>().IsTargetAvailableForAnAttack();

    private void InitializeCooldown(DateTime available)
    {
        // Set before the count starts, because the callback clears it and has no wait ahead of it
        // when the time has already passed.
        isInCooldown = true;
        SetInteractable(false);
        cachedAttackAvailableUTC = available;
        playGameCooldownView!.StartCooldown(available, () =>
        {
            isInCooldown = false;
            SetInteractable(IsTargetThere);
        });
    }

    private void SetInteractable(bool interactable)
    {
        button!.Interactable = interactable;
        icon!.Color = interactable ? iconDefaultColor : disabledColor;
    }
}
