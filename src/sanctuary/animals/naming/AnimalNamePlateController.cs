/*
 * Keeps an animal's name plate up to date: name, crown, happiness and the time until it can eat
 * again. Init stores the animal and its slot, and Refresh fetches the current model and updates
 * the view, again on data changes while enabled. During a feeding cooldown a coroutine rewrites
 * the remaining time, until the cooldown ends or StopCooldown cuts it short.
 */
using System.Collections;

public interface IAnimalNamePlateController : IDisposable
{
    void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slotController);

    void Refresh();

    void OnEnabled();

    void OnDisabled();

    void OnDestroyed();

    void OnNamePlateButtonClicked();
}

/// <inheritdoc cref="AnimalNamePlateView"/>
public sealed class AnimalNamePlateController(ITimeUtils _timeUtils, IAnimalNamePlateView? _view, IAnimalSanctuaryManager _manager,
    IUpdateMgrService _updateMgr, ICustomLogger _logger) : IAnimalNamePlateController
{
    private const float PREVENT_SPAM_CLICK_DELAY = 3;
    private const float Tick = 1;

    /// <summary>
    /// After an accepted click, further ones are ignored for 3 seconds.
    /// </summary>
    private readonly ClickPause clicks = new(_updateMgr, PREVENT_SPAM_CLICK_DELAY);
    private IAnimalSanctuaryAnimalModel? _model;
    private IAnimalSlotController? _slotController;
    private CoroutineHandle? _cooldownCoro;
    private bool _disposedValue;

    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slotController)
    {
        // With either one missing, the error is logged and the plate keeps the animal and slot it
        // had. If both are null, the log names the model.
        if (model == null || slotController == null)
        {
            _logger.ErrorLog($"AnimalNamePlateController.Init() - {(model == null ? "model" : "slotController")} is null");
            return;
        }
        (_model, _slotController) = (model, slotController);
        Refresh();
    }

    public void Refresh()
    {
        if (_view == null)
        {
            _logger.ErrorLog("AnimalNamePlateController.Refresh() - view is null");
            return;
        }
        if (_model == null)
            return;
        // Fetched anew by habitat and id, as the stored model may be out of date. If the animal is
        // gone, the field becomes null: later refreshes do nothing until Init sets another, and a
        // running countdown ends at its next check.
        _model = _manager.GetAnimal(_model.HabitatType, _model.AnimalId);
        if (_model == null)
            return;
        _view.SetName(_model.AnimalName);
        _view.EnableReadyToReleaseCrown(_model.ReadyToRelease);
        _view.SetHappinessBar(_model);
        // An animal that can eat has its countdown stopped and hidden; otherwise the countdown is
        // started under the one shared handle.
        if (_manager.NotInFeedCooldown(_model))
            StopCooldown();
        else
            _updateMgr.StartSequence(ref _cooldownCoro, DoShowCooldown());
    }

    public void OnEnabled() => _manager.OnDataChanged += Refresh;

    public void OnDisabled() => _manager.OnDataChanged -= Refresh;

    public void OnDestroyed() => Dispose();

    public void OnNamePlateButtonClicked()
    {
        if (clicks.TryClick())
            _slotController?.OnClickAnimal(false);
    }

    public void Dispose()
    {
        // A second call does nothing.
        if (_disposedValue)
            return;
        _disposedValue = true;
        StopCooldown();
    }

    private IEnumerator DoShowCooldown()
    {
        // Reads the field on each pass, so a model that Refresh has swapped in counts from the
        // next tick on.
        while (_model != null && !_manager.NotInFeedCooldown(_model))
        {
            _view!.ShowFeedCooldown();
            // Time left is the end minus now: with an end at 12:00:10 and now at 12:00:07 it shows
            // 3 seconds.
            _view.SetCooldownText(_timeUtils.GetTimeString_V2_Localized(_model.FeedCooldownEndUTC - _timeUtils.NowUTC));
            yield return Tick;
        }
        _view!.HideFeedCooldown();
    }

    private void StopCooldown()
    {
        _cooldownCoro?.StopIncludingAllWaitHandles();
        // A stopped coroutine doesn't reach its own last line, so the display is hidden here as
        // well.
        _view?.HideFeedCooldown();
    }
}
