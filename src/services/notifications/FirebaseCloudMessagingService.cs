using System.Collections;

/// <inheritdoc cref="IFirebaseCloudMessagingService"/>
public sealed class FirebaseCloudMessagingService(IFirebaseService firebaseService, IIntegratedNetwork integratedNetwork, IPlayerData playerData)
    : IFirebaseCloudMessagingService, IDisposable
{
    private Action<bool>? pushEnabledChangeEvent;

    /// <summary>Unknown until the backend has answered.</summary>
    private bool? isEnabled;
    private bool initializeAlreadyCalled;
    private bool isDisposed;

    public event Action<FirebaseMessage>? AppOpenedWithPushNotification;

    public event Action<FirebaseMessage>? PushReceivedWhileRunning;

    public event Action<bool> PushEnabledChange
    {
        add
        {
            pushEnabledChangeEvent += value;
            if (isEnabled is { } known)
                value(known);
        }
        remove => pushEnabledChangeEvent -= value;
    }

    public void Initialize()
    {
        if (initializeAlreadyCalled)
            return;
        initializeAlreadyCalled = true;
        firebaseService.InitializationCompleted += HandleFirebaseInitializationCompleted;
    }

    public async Task<string> DEBUG_TestPushToThisDevice(FirebaseIntegration.Notification notification) => isEnabled == true
        ? await integratedNetwork.Api<lorvane.push.testclient>().Post(playerData.userId!, notification).Exec()
        : "Token has not been sent to server yet!";

    public void Dispose()
    {
        isDisposed = true;
        firebaseService.InitializationCompleted -= HandleFirebaseInitializationCompleted;
        FirebaseMessaging.MessageReceived -= HandleMessage;
        playerData.NotifyOnUserId -= SendToken;
    }

    private void HandleFirebaseInitializationCompleted()
    {
        if (firebaseService.State != FirebaseServiceState.SAFE_TO_USE)
            return;
        FirebaseMessaging.MessageReceived += HandleMessage;
        // Calls back for the player who is known, and for each one after him.
        playerData.NotifyOnUserId += SendToken;
    }

    private void SendToken(string userId) => UpdateMgr.Inst.StartSequence(DoSendToken(userId));

    /// <summary>A restart takes the right to speak for the player away, until the backend has seen him again.</summary>
    private IEnumerator DoSendToken(string userId)
    {
        while (!isDisposed && playerData.lorvaneAccessToken == PlayerData.DEFAULT_ACCESS_TOKEN)
            yield return null;
        if (isDisposed)
            yield break;
        var syntheticId = Locator.Inst.GetService<IVexoConfiguration>()?.GetConfigurationString("syntheticId", null) ?? "unknown";
        integratedNetwork.Api<lorvane.firebase.token>().Post(userId, syntheticId, FirebaseMessaging.Token).Call(reply =>
        {
            if (QuitDetector.IsQuitting)
                return;
            if (!reply.Success)
                Log.Error($"FirebaseCloudMessagingService: Sending Registration Token to server (FAILED): {reply.Exception?.Message ?? reply.ResponseString}");
            isEnabled = reply.Success;
            pushEnabledChangeEvent?.Invoke(reply.Success);
        });
    }

    private void HandleMessage(FirebaseMessage message)
    {
        // Data alone is nothing that a player gets to see.
        if (message is { Title: null, Body: null })
            return;
        if (message.OpenedApp)
            AppOpenedWithPushNotification?.Invoke(message);
        else
            PushReceivedWhileRunning?.Invoke(message);
    }
}
