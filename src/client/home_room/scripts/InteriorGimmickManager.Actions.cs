/*
 * Maps each kind of action to a delegate, in one table put together from a builder method per
 * subject. subGimmickAction runs the actions of a rule in their order, handing each a Step with
 * the call, the rule and the action. Results pass from one action to the next through the fields
 * of the piece: its registers, texts, found object, current sound and current animation. Jumps are
 * only noted in an ActionReturnValue, which the caller gets once the whole rule has run.
 */
using System.Globalization;
using static Veylorn.GimmickInteriorAction;
using static Veylorn.GimmickInteriorAction.Actions;

namespace Veylorn;

// What a rule can do, apart from reckoning.
public sealed partial class InteriorGimmickManager
{
    /// <summary>In the order in which the actions name them.</summary>
    public enum Switch { On, Off, Toggle }

    /// <summary>Where the script goes on after a rule: nowhere, with the next one, with the named one, or behind that.</summary>
    sealed class ActionReturnValue
    {
        /// <summary>
        /// Without _forceNext no jump was asked for. With it, an empty _nextName means the next
        /// rule, and _jumpNameNext means the rule behind the named one.
        /// </summary>
        public bool _forceNext, _jumpNameNext;
        public string _nextName = "";
    }

    /// <summary>One action at work.</summary>
    readonly record struct Step(Call Call, GimmickInteriorItems Item, GimmickInteriorAction Action, ActionReturnValue Flow)
    {
        public InteriorGimmickBase Gimmick => Call.Gimmick;
        /// <summary>
        /// A reference into the piece, so that writing s.Str0 changes the piece itself although
        /// Step is a read-only value.
        /// </summary>
        public ref string Str0 => ref Gimmick._gimmickStr0;
        public ref string SaveStr0 => ref Gimmick._gimmickSaveStr0;
        public ref SceneObject? Object0 => ref Gimmick._gimmickObject;
        public string FixedStr0 => Action._fixedStr0;
        public float Seconds => Action._fixedValueFloat0;
    }

    /// <summary>
    /// ToDictionary throws on a key that comes twice. Many keys are reckoned as a first kind plus
    /// an offset, so a kind put in the wrong place in Actions either collides here or silently gets
    /// its neighbour's work.
    /// </summary>
    static readonly Dictionary<Actions, Action<Step>> ActionTable =
        SoundActions().Concat(AnimationActions()).Concat(ObjectActions()).Concat(SignalActions()).Concat(TextActions()).Concat(NumberActions()).ToDictionary();

    public static SceneObject? SearchObject(SceneObject root, string name) => root.Find(name);
    /// <summary>
    /// The root itself is tried first, and the walk ends at the first match.
    /// </summary>
    public static SceneObject? SearchRegexObject(SceneObject root, string pattern) => Tree(root).FirstOrDefault(node => Matches(pattern, node.Name));

    public static void EnableSearchRegexObject(SceneObject root, string pattern, Switch to)
    {
        // ToList finishes the walk before the first node is switched, so that switching can't
        // disturb it. Each match is switched by its own state: a toggle may turn one on and
        // another off.
        foreach (var node in Tree(root).Where(node => Matches(pattern, node.Name)).ToList())
            SetActive(node, to);
    }

    /// <summary>
    /// The rule must have an action list; a null one throws here.
    /// </summary>
    static ActionReturnValue subGimmickAction(Call call, GimmickInteriorItems item)
    {
        var flow = new ActionReturnValue();
        // A jump doesn't end the rule, so the actions after it still run. None is passed over
        // silently, and an unknown kind is logged without holding up the rest.
        foreach (var action in item._actionList!)
            if (ActionTable.TryGetValue(action._action, out var run))
                run(new(call, item, action, flow));
            else if (action._action != None)
                DebugUtils.LogError($"Unknown operation. - {action._action}");
        // Replaces whatever rest was left instead of adding to it. After rest(1.5) the piece is
        // cooling until GimmickUpdate has counted the 1.5 seconds down.
        call.Gimmick._gimmickCoolTimeCount = item._coolTime;
        return flow;
    }

    /// <summary>
    /// The player may have been destroyed during the delay, hence the test. One of the two delayed
    /// kinds plays the default clip, the other the clip named by the action.
    /// </summary>
    static void ExecDelayAction(GimmickInteriorAction action)
    {
        if (action._fixedAnimation is { IsDestroyed: false } player)
            player.Play(action._action == DelayPlayAnimationFixedAnimFixedVal0 ? player.Default : action._fixedStr0);
    }

    static Dictionary<Actions, Action<Step>> SoundActions()
    {
        // ClearPlayAudioSource only forgets the source: it plays on, and a later StopAudio of this
        // piece can't reach it.
        return new()
        {
            [PlayBundleSE] = s => Sound(s, isVoice: false, 0),
            [PlayBundleVoice] = s => Sound(s, isVoice: true, 0),
            [PlayBundleSEDelay] = s => Sound(s, isVoice: false, s.Seconds),
            [PlayBundleVoiceDelay] = s => Sound(s, isVoice: true, s.Seconds),
            [PlayTemplateAudio] = s => Own(s, 0),
            [PlayTemplateAudioDelay] = s => Own(s, s.Seconds),
            [StopAudio] = s => s.Gimmick.StopAudio(),
            [ClearPlayAudioSource] = s => s.Gimmick._gimmickPlayAudio = null,
            [ChangeBGMFixedStr0] = s => Music(s.FixedStr0)?.Play(s.FixedStr0),
            [ChangeBGMIntroLoopFixedStr0FixedStr1] = s => Music(s.FixedStr0, s.Action._fixedStr1)?.PlayIntroLoop(s.FixedStr0, s.Action._fixedStr1),
            [ChangeBGMHeadquarter] = _ => Music()?.Play(BasicBGMName),
            [StopBGM] = _ => Music()?.Stop(),
        };

        // One empty cue is enough to leave the music as it is. Calls without cues, as for StopBGM,
        // get the player.
        static BgmPlayer? Music(params string[] cues) => cues.Contains("") ? null : SoundManager.GetBgmPlayer();

        // A piece has one current sound, so the old one is stopped first. If the new one isn't
        // found the old one is silent all the same, and the field becomes null.
        static void Sound(Step s, bool isVoice, float delay)
        {
            var (player, a, place) = (InteriorGimmickAudioPlayer.Instance, s.Action, s.Gimmick.Object.Position);
            s.Gimmick.StopAudio();
            s.Gimmick._gimmickPlayAudio = isVoice
                ? player?.PlayVoice(a._fixedStr0, place, a._cheapAudio, a._audioLoop, a._audioPitch, delay)
                : player?.PlaySE(a._fixedStr0, place, a._cheapAudio, a._audioLoop, a._audioPitch, delay);
        }

        // The source belongs to the piece and isn't in the audio player's list, so it outlives its
        // sound and can be played again. Unlike in Sound, a missing source leaves the old sound
        // playing.
        static void Own(Step s, float delay)
        {
            if (!s.Action._fixedAudioSource)
                return;
            // Must come before the assignment, as it stops and clears whatever the field holds.
            s.Gimmick.StopAudio();
            (s.Gimmick._gimmickPlayAudio = s.Action._fixedAudioSource).PlayDelayed(delay);
        }
    }

    static Dictionary<Actions, Action<Step>> AnimationActions()
    {
        // StopAnimation stops the current player and forgets it; StopAnimationFixedAnim stops the
        // action's own player and leaves the current one noted.
        return new()
        {
            [PlayAnimationFixedAnim] = s => Current(s)?.Play(),
            [PlayAnimationFixedAnimFixedStr0] = s => Current(s)?.Play(s.FixedStr0),
            [PlayAnimationFixedAnimStr0] = s => Current(s)?.Play(s.Str0),
            [StopAnimation] = s => s.Gimmick.StopAnimation(),
            [ClearPlayAnimation] = s => s.Gimmick._gimmickAnimation = null,
            [StopAnimationFixedAnim] = s => s.Action._fixedAnimation?.Stop(),
            [PauseAnimationSecondFixedAnim] = s => Pose(s, s.Action._fixedAnimation?.Default ?? ""),
            [PauseAnimationSecondFixedAnimFixedStr0] = s => Pose(s, s.FixedStr0),
            [DelayPlayAnimationFixedAnimFixedVal0] = Delay,
            [DelayPlayAnimationFixedAnimFixedStr0FixedVal0] = Delay,
        };

        // Makes the action's player the current one, which StopAnimation and the PlayAnim
        // condition then refer to. Null without a player, so that the callers' ?. does nothing and
        // the old one stays current.
        static ClipPlayer? Current(Step s) => s.Action._fixedAnimation ? s.Gimmick._gimmickAnimation = s.Action._fixedAnimation : null;

        static void Delay(Step s)
        {
            // The player becomes current at once, though it starts to move only after the delay.
            if (Current(s))
                s.Call.Manager.RequestDelayAction(s.Action, s.Seconds);
        }

        static void Pose(Step s, string clip)
        {
            if (clip.Length == 0 || s.Action._fixedAnimation is not { } player)
                return;
            player.Stop();
            // A clip that the player lacks leaves it stopped, and the current player isn't
            // changed.
            if (player[clip] is not null)
                Current(s)?.Sample(clip, s.Seconds);
        }
    }

    static Dictionary<Actions, Action<Step>> ObjectActions()
    {
        // Both searches start at the piece's own node, and one that finds nothing sets Object0 to
        // null.
        var table = new Dictionary<Actions, Action<Step>>
        {
            [MovObject0FixedObject] = s => s.Object0 = s.Action._fixedObject,
            [SearchObject0FixedStr0] = s => s.Object0 = SearchObject(s.Gimmick.Object, s.FixedStr0),
            [SearchObject0Str0] = s => s.Object0 = SearchObject(s.Gimmick.Object, s.Str0),
            [SearchRegexObject0FixedStr0] = s => s.Object0 = SearchRegexObject(s.Gimmick.Object, s.FixedStr0),
            [SearchRegexObject0Str0] = s => s.Object0 = SearchRegexObject(s.Gimmick.Object, s.Str0),
        };
        (Actions On, Action<Step, Switch> Run)[] switches =
        [
            (EnableFixedObject, (s, to) => SetActive(s.Action._fixedObject, to)),
            (EnableObject0, (s, to) => SetActive(s.Object0, to)),
            (EnableFixedObjectArray, (s, to) => Array.ForEach(s.Action._fixedObjectArray, node => SetActive(node, to))),
            (EnableRegexObjectsFixedStr0, (s, to) => EnableSearchRegexObject(s.Gimmick.Object, s.FixedStr0, to)),
            (EnableRegexObjectsStr0, (s, to) => EnableSearchRegexObject(s.Gimmick.Object, s.Str0, to)),
            (EnableSelfGimmick, (s, to) => s.Gimmick.IsEnable = Switched(s.Gimmick.IsEnable, to)),
            (EnableGimmickSendSignalFixedStr0, (s, to) => s.Call.Manager.SendSignalBroadcast_SetEnable(s.FixedStr0, to)),
            (EnableGimmickSendSignalStr0, (s, to) => s.Call.Manager.SendSignalBroadcast_SetEnable(s.Str0, to)),
            (EnableObjectSendSignalFixedStr0, (s, to) => s.Call.Manager.SendSignalBroadcast_SetEnableObject(s.FixedStr0, to)),
            (EnableObjectSendSignalStr0, (s, to) => s.Call.Manager.SendSignalBroadcast_SetEnableObject(s.Str0, to)),
        ];
        // Each entry stands for three neighbouring kinds: EnableObject0 + 0 switches on, + 1 off
        // and + 2 toggles. Actions must therefore list them in the order of Switch.
        foreach (var (on, run) in switches)
            foreach (var to in Enum.GetValues<Switch>())
                table.Add(on + (int)to, s => run(s, to));
        return table;
    }

    static Dictionary<Actions, Action<Step>> SignalActions()
    {
        // MovVal0SignalVal and MovStr0SignalStr keep the old value when no signal set the script
        // off.
        return new()
        {
            [SendSignalFixedStr0NoParam] = s => Send(s, s.FixedStr0, "", 0),
            [SendSignalStr0NoParam] = s => Send(s, s.Str0, "", 0),
            [SendSignalFixedStr0ParamStr0Val0] = s => Send(s, s.FixedStr0, s.Str0, s.Gimmick._gimmickValue0),
            [SendSignalSaveStr0ParamStr0Val0] = s => Send(s, s.SaveStr0, s.Str0, s.Gimmick._gimmickValue0),
            [SendSignalFixedFloat0DelayFixedStr0ParamStr0Val0] = s => Send(s, s.FixedStr0, s.Str0, s.Gimmick._gimmickValue0, s.Seconds),
            [SendSignalFixedFloat0DelaySaveStr0ParamStr0Val0] = s => Send(s, s.SaveStr0, s.Str0, s.Gimmick._gimmickValue0, s.Seconds),
            [SendSignalFixedStr0ParamFixedStr1FixedVal0] = s => Send(s, s.FixedStr0, s.Action._fixedStr1, s.Action._fixedValueInt0),
            [MovVal0SignalVal] = s => s.Gimmick._gimmickValue0 = s.Call.Signal?._sendOptionInt ?? s.Gimmick._gimmickValue0,
            [MovStr0SignalStr] = s => s.Str0 = s.Call.Signal?._sendOptionText ?? s.Str0,
            [GotoNext] = s => Goto(s, ""),
            [GotoFixedsStr0] = s => Goto(s, s.FixedStr0),
            [GotoStr0] = s => Goto(s, s.Str0),
            [GotoStr0Next] = s => Goto(s, s.Str0, isBehind: true),
        };

        // The manager takes the delay before the text and the number, in another order than here.
        static void Send(Step s, string signal, string text, int number, float delay = 0) => s.Call.Manager.RequestSendSignalBroadcast(s.Gimmick, signal, delay, text, number);

        // Later jumps of the same rule land behind their names, too.
        static void Goto(Step s, string name, bool isBehind = false) =>
            (s.Flow._forceNext, s.Flow._nextName, s.Flow._jumpNameNext) = (true, name, s.Flow._jumpNameNext || isBehind);
    }

    static Dictionary<Actions, Action<Step>> TextActions()
    {
        // MovStr0FixedObject0 takes the name of Object0, not of the action's node, and gives an
        // empty text when there is none.
        return new()
        {
            [MovStr0FixedStr0] = s => s.Str0 = s.FixedStr0,
            [MovStr0FixedObject0] = s => s.Str0 = s.Object0 ? s.Object0.Name : "",
            [MovSaveStr0Str0] = s => s.SaveStr0 = s.Str0,
            [MovStr0SaveStr0] = s => s.Str0 = s.SaveStr0,
            [SwapStr0SaveStr0] = s => (s.Str0, s.SaveStr0) = (s.SaveStr0, s.Str0),
            [AddStartStr0FixedStr0] = s => s.Str0 = s.FixedStr0 + s.Str0,
            [AddLastStr0FixedStr0] = s => s.Str0 += s.FixedStr0,
            [FormatStr0FixedStr0Val0] = s => Format(s, s.Gimmick._gimmickValue0),
            [FormatStr0FixedStr0Val1] = s => Format(s, s.Gimmick._gimmickValue1),
            [MovStr0ItemName] = s => s.Str0 = s.Item._name,
        };

        static void Format(Step s, int number)
        {
            try
            {
                // 'lamp{0}' with 3 gives "lamp3". A faulty format throws before the assignment, so
                // Str0 keeps its old text.
                s.Str0 = string.Format(CultureInfo.InvariantCulture, s.FixedStr0, number);
            }
            catch (FormatException)
            {
                Log.ErrorOnce($"The script of {s.Gimmick.Name} has a faulty format: {s.FixedStr0}");
            }
        }
    }

    static bool Switched(bool now, Switch to) => to == Switch.Toggle ? !now : to == Switch.On;
    /// <summary>
    /// For a null node the right side isn't evaluated either, so node.Active can't fail.
    /// </summary>
    static void SetActive(SceneObject? node, Switch to) => node?.Active = Switched(node.Active, to);
    /// <summary>
    /// Lazy and parents first: a node a with the children b and d, and c below b, gives a, b, c, d.
    /// </summary>
    static IEnumerable<SceneObject> Tree(SceneObject root) => root.Children.SelectMany(Tree).Prepend(root);
}
