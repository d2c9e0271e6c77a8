namespace Veylorn;

/// <summary>
/// Starts one load. <paramref name="started"/> comes once, on the main thread, with the result and the worker that fills
/// the store, if there is one; <paramref name="filled"/> comes from that worker, perhaps even before.
/// The store must not be read until the worker has ended.
/// </summary>
public delegate Routine MasterLoad(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled = null);
