/*
 * Drives event scripts on furniture and rooms through request queues. Enlist registers the scripts
 * found below a scene object, while senders, timers and delayed actions only add to the queues.
 * OnFrame works them off in a fixed order: signals become activations, delayed actions run, due
 * activations go through AnyGimmickInvoke, and then each script gets its GimmickUpdate.
 * AnyGimmickInvoke walks the rules of one script and follows the jumps that the actions return.
 * What is queued while the mode is off waits until it is on again.
 */
using static Veylorn.GimmickInteriorAction;
using static Veylorn.InteriorGimmickBase;

namespace Veylorn;

/// <summary>Runs the scripts of the room, a step each frame. All of them stand still while the player furnishes.</summary>
public sealed partial class InteriorGimmickManager : Component
{
    /// <param name="_sendGimmick">None for the system and for clips.</param>
    /// <param name="_delayTime">Seconds from its delivery until its receivers act.</param>
    public sealed record CallSignalData(InteriorGimmickBase? _sendGimmick, string _sendSignalText, string _sendOptionText, int _sendOptionInt, float _delayTime);

    /// <summary>
    /// RunActivations counts _interval down on a copy of this struct, so it has to write the copy
    /// back into the list.
    /// </summary>
    record struct CallGimmickActivateData(InteriorGimmickBase _gimmick, GimmickTypeEnum _type, CallSignalData? _signalData, float _interval);
    record struct OneGimmickSendSignal(CallSignalData _signalData, InteriorGimmickBase _toGimmick);
    record struct DelayActionData(GimmickInteriorAction _action, float _interval);

    public const string BasicBGMName = "BGM_HONBU_01";

    /// <summary>Rules can jump in a circle; no script may take the frame with it.</summary>
    const int MostRules = 1000;

    /// <summary>A script that is told more often than it can act would let its queue grow for as long as the room stands.</summary>
    const int MostWaiting = 4096;

    static InteriorGimmickManager? _instance;

    readonly List<InteriorGimmickBase> _gimmickList = [];
    readonly List<CallSignalData> _requestSendSignalBroadcastList = [];
    readonly List<OneGimmickSendSignal> _requestSendSignalList = [];
    readonly List<DelayActionData> _delayActionList = [];
    readonly List<CallGimmickActivateData> _requestGimmickActivateList = [];

    /// <summary>
    /// An instance that tests false is handed out as a real null, so callers can rely on ?. alone,
    /// as InteriorIntervalGimmick does.
    /// </summary>
    public static InteriorGimmickManager? Instance => _instance ? _instance : null;

    public bool IsGimmickMode { get; private set; }

    /// <summary>The mode ends after one more step, in which the scripts hear of it.</summary>
    public bool IsReqGimmickModeFalse { get; private set; }

    public InteriorGimmickBase[] SearchGimmickBehavior(InteriorObject piece) => Enlist(piece.Object, piece.BundleInfo);
    public InteriorGimmickBase[] SearchGimmickHeadquartersBase(HeadquartersBaseObject room) => Enlist(room.Object, room.BundleInfo);
    public InteriorGimmickBase[] SearchGimmickAttachObject(InteriorAttachObjectBundleInfo attached) => Enlist(attached.Object, attached.BundleInfo);

    public void DestroySearchGimmickObject(SceneObject root) => DestroySearchGimmickObject(root.GetAllBelow<InteriorGimmickBase>());

    /// <summary>What waits for them goes with them.</summary>
    public void DestroySearchGimmickObject(IEnumerable<InteriorGimmickBase>? gimmicks)
    {
        foreach (var gimmick in gimmicks ?? [])
        {
            gimmick.StopAudio();
            gimmick.StopAnimation();
            _gimmickList.Remove(gimmick);
            _requestSendSignalList.RemoveAll(request => request._toGimmick == gimmick);
            _requestGimmickActivateList.RemoveAll(request => request._gimmick == gimmick);
        }
    }

    public void EnableGimmickMode()
    {
        if (IsGimmickMode)
            return;
        IsGimmickMode = true;
        // A script that was switched off comes back only if IsAgainEnable is set; the others keep
        // their state.
        foreach (var gimmick in _gimmickList)
            gimmick.IsEnable |= gimmick.IsAgainEnable;
        RequestSendSignalBroadcast(null, "SYSTEM_ENABLE_GIMMICK_MODE", "", 0);
    }

    public void DisableGimmickMode()
    {
        if (!IsGimmickMode)
            return;
        GimmickAllStop();
        RequestSendSignalBroadcast(null, "SYSTEM_DISABLE_GIMMICK_MODE", "", 0);
        // The mode must stay on for now: OnFrame delivers nothing once IsGimmickMode is false, so
        // the signal queued above would not be heard.
        IsReqGimmickModeFalse = true;
    }

    public void GimmickAllStop()
    {
        foreach (var gimmick in _gimmickList.Where(static gimmick => !gimmick.IsNoPlayAutoStop))
        {
            gimmick.StopAudio();
            gimmick.StopAnimation();
        }
    }

    public void RequestSendSignalBroadcast(InteriorGimmickBase? sender, string signal, string optText, int optInt) =>
        RequestSendSignalBroadcast(sender, signal, 0, optText, optInt);

    /// <summary>It arrives with the next step.</summary>
    public void RequestSendSignalBroadcast(InteriorGimmickBase? sender, string signal, float delayTime, string optText, int optInt)
    {
        // An empty signal is dropped. Who hears the others is settled on delivery, so a script
        // enlisted in between still gets them.
        if (signal.Length > 0)
            Enqueue(_requestSendSignalBroadcastList, new(sender, signal, optText, optInt, delayTime));
    }

    public void RequestSendSignal(InteriorGimmickBase? from, string signal, float delayTime, string optText, int optInt, InteriorGimmickBase to)
    {
        // Unlike with a broadcast, the receiver is tested when the request is made, and
        // DeliverSignals does not ask it again.
        if (to.IsReceiveSignal(signal))
            Enqueue(_requestSendSignalList, new(new(from, signal, optText, optInt, delayTime), to));
    }

    public void RequestGimmickActivate(InteriorGimmickBase gimmick, GimmickTypeEnum type, CallSignalData? signalData, float interval) =>
        Enqueue(_requestGimmickActivateList, new(gimmick, type, signalData, interval));

    public void RequestDelayAction(GimmickInteriorAction action, float delay) => Enqueue(_delayActionList, new(action, delay));

    /// <summary>Switches the scripts that hear a signal, at once; the next switches their objects.</summary>
    public void SendSignalBroadcast_SetEnable(string signal, Switch to) => Listeners(signal).ForEach(gimmick => gimmick.IsEnable = Switched(gimmick.IsEnable, to));
    public void SendSignalBroadcast_SetEnableObject(string signal, Switch to) => Listeners(signal).ForEach(gimmick => SetActive(gimmick.Object, to));

    /// <summary>Whether anybody would act on that signal now.</summary>
    public bool SendSignalBroadcast_Search(string signal) => Listeners(signal).Exists(static gimmick => !gimmick.IsCooling);

    /// <summary>Runs the first rule whose conditions hold, and those to which it sends the script on.</summary>
    public void AnyGimmickInvoke(InteriorGimmickBase gimmick, GimmickTypeEnum type, CallSignalData? signalData)
    {
        // A request can come due after its script was switched off; it then lapses here and is not
        // counted.
        if (!gimmick || !gimmick.IsEnable)
            return;
        var call = new Call(this, gimmick, type, type == GimmickTypeEnum.SignalGimmick ? signalData : null);
        // Runs set off by SYSTEM_ signals, such as those for the start and end of the mode, are
        // not counted. Runs without a signal are, since null is not true.
        if (call.Signal?._sendSignalText.StartsWith("SYSTEM_", StringComparison.Ordinal) != true)
            gimmick._gimmickBaseCount++;
        for (var (i, rules) = (0, 0); i >= 0 && i < gimmick._items.Length; rules++)
        {
            if (rules == MostRules)
            {
                Log.ErrorOnce($"The script of {gimmick.Name} jumps in a circle and was stopped after {MostRules} rules");
                return;
            }
            var item = gimmick._items[i];
            // A rule without actions or with a failed condition passes on to the one below.
            // Otherwise its actions run and NextItem decides: if the second of three rules holds
            // and does not force on, the third is not tested.
            i = item._actionList is not null && item._conditionList.All(condition => IsConditions(call, condition)) ? NextItem(gimmick, i, subGimmickAction(call, item)) : i + 1;
        }
    }

    /// <summary>
    /// The first of several rules with the same name wins; -1 if there is none.
    /// </summary>
    public static int SearchItemNameIndex(InteriorGimmickBase gimmick, string name) => Array.FindIndex(gimmick._items, item => item._name == name);

    protected override void OnCreate() => _instance = this;

    protected override void OnFrame()
    {
        // Stands before the mode check, so the flag is dropped on each frame, even while the
        // scripts stand still.
        _frameGimmickTap = false;
        if (!IsGimmickMode)
            return;
        // Delivery precedes RunActivations so that a signal without delay acts in the step that
        // delivers it. Signals sent during this step wait for the next, which keeps two scripts
        // that answer each other from looping within one frame.
        DeliverSignals();
        RunDelayedActions();
        RunActivations();
        // The list is being enumerated, so a GimmickUpdate must not enlist or drop scripts; the
        // timed script only queues a request.
        foreach (var gimmick in _gimmickList)
            gimmick.GimmickUpdate();
        if (IsReqGimmickModeFalse)
            IsGimmickMode = IsReqGimmickModeFalse = false;
    }

    /// <summary>
    /// Without _forceNext the run ends. An empty name means the following rule. A name found at
    /// index 4 gives 4, or 5 with _jumpNameNext, which ends a script of five rules. An unknown name
    /// gives -1 and ends the run too.
    /// </summary>
    static int NextItem(InteriorGimmickBase gimmick, int current, ActionReturnValue flow) =>
        !flow._forceNext ? -1
        : flow._nextName.Length == 0 ? current + 1
        : SearchItemNameIndex(gimmick, flow._nextName) is >= 0 and var named ? named + (flow._jumpNameNext ? 1 : 0) : -1;

    static void Enqueue<T>(List<T> queue, T request)
    {
        if (queue.Count < MostWaiting)
            queue.Add(request);
    }

    /// <summary>
    /// Returns a new list, so callers can go on acting on it even if _gimmickList changes
    /// meanwhile.
    /// </summary>
    List<InteriorGimmickBase> Listeners(string signal) => _gimmickList.FindAll(gimmick => gimmick && gimmick.IsReceiveSignal(signal));

    InteriorGimmickBase[] Enlist(SceneObject root, InteriorAssetBundleInfo bundles)
    {
        var found = root.GetAllBelow<InteriorGimmickBase>();
        // The filter is lazy, so Contains is asked just before each script is added, and searching
        // the same object twice does not start a script again. The returned array still holds
        // everything found, known scripts included.
        foreach (var gimmick in found.Where(gimmick => gimmick.Object.Tag == InteriorManager.TagInterior && !_gimmickList.Contains(gimmick)))
        {
            _gimmickList.Add(gimmick);
            gimmick.GimmickStart();
            foreach (var (folder, name) in gimmick._items.SelectMany(static item => item._actionList ?? []).SelectMany(SoundsOf).Where(static sound => sound.Name.Length > 0))
                bundles.RequestBundleLoad(typeof(AudioClip), "Bundle/" + folder, name, downloadOnly: folder == "BGM", AssetBundleManager.ePriority.Normal);
        }
        return [.. found];
    }

    static (string Folder, string Name)[] SoundsOf(GimmickInteriorAction action) => action._action switch
    {
        Actions.PlayBundleSE or Actions.PlayBundleSEDelay => [("SE", action._fixedStr0)],
        Actions.PlayBundleVoice or Actions.PlayBundleVoiceDelay => [("Voice", action._fixedStr0)],
        Actions.ChangeBGMFixedStr0 => [("BGM", action._fixedStr0)],
        Actions.ChangeBGMIntroLoopFixedStr0FixedStr1 => [("BGM", action._fixedStr0), ("BGM", action._fixedStr1)],
        _ => [],
    };

    void DeliverSignals()
    {
        // The delay of the signal becomes the interval of the activation. With frames of 0.1 s, a
        // delay of 0.25 falls to 0.15 in this step and 0.05 in the next, and the script runs in
        // the third.
        foreach (var signal in _requestSendSignalBroadcastList)
            foreach (var gimmick in Listeners(signal._sendSignalText))
                RequestGimmickActivate(gimmick, GimmickTypeEnum.SignalGimmick, signal, signal._delayTime);
        foreach (var (signal, to) in _requestSendSignalList)
            RequestGimmickActivate(to, GimmickTypeEnum.SignalGimmick, signal, signal._delayTime);
        _requestSendSignalBroadcastList.Clear();
        _requestSendSignalList.Clear();
    }

    void RunDelayedActions()
    {
        // Both the write-back and newly queued actions change the list, which a foreach would not
        // survive. Count is read anew on each pass, so an action queued by another is already
        // counted down in this step.
        for (var i = 0; i < _delayActionList.Count; i++)
        {
            _delayActionList[i] = _delayActionList[i] with { _interval = _delayActionList[i]._interval - Time.Delta };
            if (_delayActionList[i]._interval <= 0)
                ExecDelayAction(_delayActionList[i]._action);
        }
        _delayActionList.RemoveAll(static delayed => delayed._interval <= 0);
    }

    /// <summary>The latest comes first. One whose script still rests waits for it.</summary>
    void RunActivations()
    {
        // Going backwards keeps the lower indices valid after RemoveAt, and requests that a
        // running script adds land behind i, to be met in the next step.
        for (var i = _requestGimmickActivateList.Count - 1; i >= 0; i--)
        {
            var request = _requestGimmickActivateList[i];
            // Time goes on while the script rests, so the interval may fall below zero; the
            // request then runs in the first step in which IsCooling is false.
            request._interval -= Time.Delta;
            if (request._interval > 0 || request._gimmick.IsCooling)
                _requestGimmickActivateList[i] = request;
            else
            {
                _requestGimmickActivateList.RemoveAt(i);
                AnyGimmickInvoke(request._gimmick, request._type, request._signalData);
            }
        }
    }

    /// <summary>One run of a script.</summary>
    /// <param name="Signal">Only when a signal has set it off.</param>
    readonly record struct Call(InteriorGimmickManager Manager, InteriorGimmickBase Gimmick, GimmickTypeEnum Type, CallSignalData? Signal);
}
