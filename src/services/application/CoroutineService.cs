using System.Collections;

namespace Vexo.Api;

/// <summary>Runs routines in groups, which can be held back and stopped as one. They outlive scenes and restarts.</summary>
public interface ICoroutineService
{
    /// <summary>Without a name, in the group that everybody shares.</summary>
    void StartCoroutine(string? managerName, IEnumerator routine);

    void StopCoroutines(string managerName);

    /// <summary>What is started in a group that is held back begins once it is let go.</summary>
    void EnableManager(string managerName, bool enabled);

    /// <summary>What runs there ends.</summary>
    void RemoveManager(string managerName);
}

public sealed class CoroutineService : ICoroutineService
{
    private const string DefaultManagerName = "Coroutines";

    private readonly Dictionary<string, CoroutineManager> managers = new(StringComparer.OrdinalIgnoreCase);

    public void StartCoroutine(string? managerName, IEnumerator routine) => ManagerFor(managerName ?? DefaultManagerName).Run(routine);

    public void StopCoroutines(string managerName) => managers.GetValueOrDefault(managerName)?.StopAllRoutines();

    public void EnableManager(string managerName, bool enabled) => ManagerFor(managerName).Hold(!enabled);

    public void RemoveManager(string managerName)
    {
        if (managers.Remove(managerName, out var manager))
            EngineObject.Destroy(manager.GameObject);
    }

    private CoroutineManager ManagerFor(string name)
    {
        Validation.CheckString(name, nameof(name));
        if (managers.TryGetValue(name, out var manager) && manager.Exists())
            return manager;
        var host = new GameObject(name);
        Engine.SceneManager.KeepAcrossLoads(host);
        return managers[name] = host.AddComponent<CoroutineManager>();
    }

    private sealed class CoroutineManager : Component
    {
        private readonly List<IEnumerator> pending = [];
        private bool isHeld;

        public void Run(IEnumerator routine)
        {
            if (isHeld)
                pending.Add(routine);
            else
                StartRoutine(routine);
        }

        public void Hold(bool hold)
        {
            isHeld = hold;
            if (hold)
                return;
            var waiting = pending.ToArray();
            pending.Clear();
            foreach (var routine in waiting)
                StartRoutine(routine);
        }
    }
}
