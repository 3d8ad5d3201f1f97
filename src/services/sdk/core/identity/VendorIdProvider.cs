using System.Collections;

namespace Brontal;

/// <summary>An id that all games of the maker on one device share. It is asked for until there is an answer.</summary>
public sealed class VendorIdProvider(IEngineFacade engineFacade)
{
    private const float Pause = 1.5f;

    public event Action<string>? OnAppSetIdChanged;

    /// <summary>None until the device has answered.</summary>
    public string? AppSetId { get; private set; }

    public void RequestAppSetId() => engineFacade.StartRoutine(Retrieve());

    private IEnumerator Retrieve()
    {
        while (string.IsNullOrEmpty(AppSetId))
        {
            var answer = NativeCalls.Call<AppSetResult>("com.brontal.engine.EngineSupport", "getAppSetResult");
            if (!string.IsNullOrEmpty(answer?.Error))
            {
                ZBLogger.LogError($"Google App Set Id retrieval failed: {answer.Error}");
                yield break;
            }
            AppSetId = answer?.Id;
            if (!string.IsNullOrEmpty(AppSetId))
                OnAppSetIdChanged?.Invoke(AppSetId);
            yield return new WaitForSeconds(Pause);
        }
    }
}
