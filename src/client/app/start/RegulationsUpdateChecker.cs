/*
 * Runs the request as a routine that waits, frame by frame, for the answer to set the state to
 * Finished. StopRequest ends the wait early. The state and the routine are kept together: the
 * routine is null whenever no wait is running.
 */
namespace Veylorn;

/// <summary>Can ask the server when the terms last changed. The game's start does not wait for it.</summary>
public sealed class RegulationsUpdateChecker : Component
{
    public enum State { None, Request, Finished, TimeOut }

    public static RegulationsUpdateChecker? Instance { get; private set; }

    State _state;
    Routine? _requestRoutine;

    protected override void OnCreate()
    {
        Instance = this;
        _state = State.None;
    }

    public void StartRequest() { }

    public void RequestRegulationsUpdate()
    {
        _state = State.Request;
        _requestRoutine = StartRoutine(WaitForAnswer());
    }

    IEnumerator WaitForAnswer()
    {
        DataManager.accessor.GetRegulationsUpdateTime(_ =>
        {
            DebugUtils.Assert(!IsDestroyed, "ReqRegulationUpdateでオブジェクトが既に破棄されています。");
            // The answer can come after the component is gone and must then leave it alone.
            if (!IsDestroyed)
                _state = State.Finished;
        });
        while (_state != State.Finished)
            yield return null;
        _requestRoutine = null;
    }

    public void StopRequest()
    {
        _requestRoutine?.Stop();
        _requestRoutine = null;
        // A request still open becomes TimeOut; any other state, Finished included, returns to
        // None.
        _state = _state == State.Request ? State.TimeOut : State.None;
    }
}
