/*
 * Writes the animal's current data into the stats panel and keeps the feed button in step with the
 * cooldown. Refresh runs from Init, on data changes while the panel is enabled, and after a
 * rename. It replaces _model with the manager's version, and the cooldown sequence it starts reads
 * that same field.
 */
using System.Collections;
using System.Globalization;
using Age = AnimalSanctuaryAnimalModel.AnimalAge;
using Gender = AnimalSanctuaryAnimalModel.AnimalGender;

/// <summary>Fills the panel, again with each change.</summary>
public sealed partial class AnimalSanctuaryAnimalStatsController
{
    private const float Tick = 1;

    private string Translate(string key, params string[] replacements) => _textUtils.TranslateIfContains(key, replacements);

    private void Refresh()
    {
        // If the manager no longer has the animal, the panel keeps showing its last values.
        if (_model == null || _manager.GetAnimal(_model.HabitatType, _model.AnimalId) is not { } animal)
            return;
        _model = animal;
        var isGrown = animal.Age == Age.adult;
        _view.SetName(animal.AnimalName);
        _view.SetGenderIcon(animal.Gender == Gender.male);
        _view.FillHappinessMeter((int)animal.Happiness);
        // The slider shows what is left: a decay of 0.25 gives 0.75.
        _view.SetHappinessSlider(1 - animal.HappinessDecayProgress);
        // The rarity stays hidden until the animal is adult.
        _view.SetRarity(isGrown ? Translate($"as_rarity_{animal.AnimalRarity}") : Translate("as_unknown_rarity"));
        _view.SetClubPoints(_clubsCachedDataCenter.IsInClub()
            ? Translate("as_club_points", _manager.GetBonusClubPointsConfig(animal).ToString(CultureInfo.InvariantCulture))
            : Translate("as_no_club_points"));
        _view.SetClubPointsAvailability(_manager.IsBonusClubPointsAllowed(animal));
        _view.SetProgressBar(!animal.ReadyToRelease);
        _view.SetReturnToWild(animal.ReadyToRelease);
        _view.SetCurrentAge(Translate($"as_age_{animal.Age}"));
        // Adding 1 gives the next value of the enum, whose name completes the text key. An adult
        // is handled first, so no age after it is looked up.
        _view.SetNextAge(isGrown ? Translate("as_ready_to_release") : Translate($"as_age_{animal.Age + 1}"));
        _view.SetGrowthProgress(animal.GrowthProgress);
        _updateMgr.StartSequence(ref cooldown, _view.gameObject, DoShowCooldown());
    }

    private IEnumerator DoShowCooldown()
    {
        // _model is read anew in each round, so a cooldown changed by Refresh counts at once. With
        // the end at 12:10:00 and now 12:08:30, the button shows 1 minute 30 seconds left.
        while (_model != null && !_manager.NotInFeedCooldown(_model))
        {
            _view.SetFeedButtonText(Translate(STATS_VIEW_CROSSED_FEED, _timeUtils.GetTimeString_V2_Localized(_model.FeedCooldownEndUTC - _timeUtils.NowUTC)));
            _view.DisableFeedButton();
            yield return Tick;
        }
        _view.SetFeedButtonText(Translate(STATS_VIEW_FEED));
        _view.EnableFeedButton();
    }
}
