/*
 * Lets a resident speak a single saying or its lines of a dialogue, each in a state whose routine
 * hands the text to TalkCore. TalkCore keeps the balloon up until the waiting time runs out or
 * _talkSkip is set. The callbacks then report the end of the speech, so that the manager can
 * choose another speaker or go on to the next line.
 */
namespace Veylorn;

// Sayings, and the lines of a dialogue.
public sealed partial class HeadquartersChara
{
    Action? _talk1Callback, _talk2EndCallback, _talk2TouchCallBack;
    string _textTalk = "";
    bool _talkSkip;

    public static bool IsHideTalk(int cid) => DataManager.chara.charaTiming?.IsHideTalk(cid, DataManager.getServerTime()) ?? false;

    public int GetTalk1Num() => IsHideTalk(Cid) ? 0 : Math.Min(1, DataManager.headquarters.GetTalk1Num(Cid));
    public string? Talk1Lot() => DataManager.headquarters.GetTalk1String(Cid, Rng.Range(0, DataManager.headquarters.GetTalk1Num(Cid)));

    /// <summary>The resident speaks on next coming to stand.</summary>
    public void ReqTalk1Action(Action callback) => _talk1Callback = callback;

    public void ExecTalk1Action() => _stateMachine.Next(State.Talk);

    /// <summary>
    /// Before Talk is entered no routine is there to invoke the callback, so it is invoked here;
    /// during Talk the flag ends the wait and TalkRoutine invokes it.
    /// </summary>
    public void EndTalk1Action()
    {
        if (!IsTalkState())
            _talk1Callback?.Invoke();
        _talkSkip = true;
    }

    public void EndTalk1ActionImmediate()
    {
        _talkSkip = true;
        DestroyBalloon();
    }

    public void ExecTalk2Action(string text, Action endCallback)
    {
        (_textTalk, _talk2EndCallback, _talk2TouchCallBack, _preState) = (text, endCallback, null, _stateMachine.Current);
        _stateMachine.Next(State.Talk2);
    }

    public void ExecListenAction(Action talk2TouchCallBack)
    {
        _talk2TouchCallBack = talk2TouchCallBack;
        _stateMachine.Next(State.Listen);
        // Init registers no routine for Listen, so the motion is started here.
        CrossFadeOrIdle(MOTION.Listen);
    }

    public void EndListenAction() => CrossFade(IdleMotion);
    public void Talk2Touch() => _talkSkip = true;

    public void ForceExitTalk2Action()
    {
        DestroyBalloon();
        DestroyTalkEffect();
        GotoStay();
    }

    IEnumerator TalkRoutine()
    {
        yield return UntilFree();
        // Without a saying there is no balloon, but the callback must still come, or the manager
        // would keep this resident as its speaker.
        if (Talk1Lot() is { Length: > 0 } saying)
            yield return TalkCore(saying, _param.Talk1WaitTime, isDialogue: false);
        _talk1Callback?.Invoke();
        GotoStay();
    }

    IEnumerator Talk2Routine()
    {
        yield return TalkCore(_textTalk, _param.Talk2WaitTime, isDialogue: true);
        _talk2EndCallback?.Invoke();
        _stateMachine.Next(_preState);
    }

    /// <param name="isDialogue">Its lines go on in a frozen room.</param>
    IEnumerator TalkCore(string text, float waittime, bool isDialogue)
    {
        CrossFadeOrIdle(MOTION.Talk);
        if (text.Length == 0)
            yield break;
        CreateBalloon(text.Replace("\\n", "\n"), isDialogue);
        for (_talkSkip = false; waittime > 0;)
        {
            // A freeze halts a saying, and a skip of it too, but not a dialogue. A skip sets the
            // rest to 0, and the balloon goes a frame later.
            if (isDialogue || _activeType != ActiveType.Freeze)
                waittime = _talkSkip ? 0 : waittime - Time.Delta;
            yield return null;
        }
        DestroyBalloon();
    }

    void CrossFadeOrIdle(MOTION motion) => CrossFade(IsExistAnimFile(motion) ? motion : IdleMotion);
}
