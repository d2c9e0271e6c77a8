/*
 * Moves the figures on the stage: entering, leaving, changing places, reacting and dying.
 * ExecCharaCommand finds the slot of the line and returns steps where the script has to wait;
 * motions that may run on go to Move, and the line is over at once. Positions are tweened as
 * offsets from a slot's own place, so Leave hands the figure over to the target slot when a slide
 * ends. PassAway combines the fade of a figure with the screen fade that the stage commands share.
 */
using static Veylorn.EventParser;

namespace Veylorn;

// How the figures enter, react and leave.
public sealed partial class EventPlayer
{
    const int FrontCharaDepth = 115;
    const float OffStage = 900;
    const string Incline = "event_incline";
    /// <summary>
    /// Left, middle and right slot in this order. All lie below FrontCharaDepth, so the figure
    /// brought to the front covers the others.
    /// </summary>
    static readonly int[] DefCharaDepths = [112, 114, 113];

    static readonly Dictionary<Chara_CommandType, string> CharaAnimNames = new()
    {
        [Chara_CommandType.Shake_V] = "event_shake_00",
        [Chara_CommandType.Shake_H] = "event_shake_side_00",
        [Chara_CommandType.SlowSlide_L] = "event_slowslide_left_00",
        [Chara_CommandType.SlowSlide_R] = "event_slowslide_right_00",
        [Chara_CommandType.FastSlide_L] = "event_fastslide_left_00",
        [Chara_CommandType.FastSlide_R] = "event_fastslide_right_00",
        [Chara_CommandType.Fall] = "event_down_00",
        [Chara_CommandType.Near] = "event_near_00",
        [Chara_CommandType.JumpIn] = "event_slide_in_00",
        [Chara_CommandType.Hover] = "event_float_00",
    };

    /// <summary>
    /// Null for a position outside the slots, which the callers take as nothing to do.
    /// </summary>
    EventCharaItem? SlotOf(EventItem line) => _charaItem.ElementAtOrDefault((int)line._charaPosType);

    /// <summary>
    /// The other slots go back to their usual depths, so only one figure at a time is in front.
    /// </summary>
    void SetCharaDepth(EventCharaItem front)
    {
        for (var i = 0; i < _charaItem.Length; i++)
            _charaItem[i].SetDepth(_charaItem[i] == front ? FrontCharaDepth : DefCharaDepths[i]);
    }

    IEnumerator? ExecCharaCommand(EventItem line, Chara_CommandType command)
    {
        // These commands may fill an empty slot. The rest need a figure that is already there and
        // are skipped without one.
        var brings = command is Chara_CommandType.In or Chara_CommandType.Hide or Chara_CommandType.Show
            or Chara_CommandType.InFrom_L or Chara_CommandType.InFrom_R or Chara_CommandType.JumpIn;
        if (SlotOf(line) is not { } slot || !(brings || slot.IsTextureSet()))
            return null;
        var id = line._charaID;
        switch (command)
        {
            case Chara_CommandType.In:
                slot.ResetEffects();
                SetCharaDepth(slot);
                // The fade lasts as long as the line says if that is above 0, otherwise
                // SpeakerFadeTime. When Hold returns false there is nothing to wait for.
                return slot.Hold(id) ? slot.FadeIn(line.GetSpeed(0) is > 0 and var seconds ? seconds : SpeakerFadeTime).AsSteps() : null;
            // The condition also acts: if the slot holds another character, it puts in the one
            // named by the line, which then fades out. When the figure is not shown, or the
            // texture can't be set, the next case clears the slot at once.
            case Chara_CommandType.Out when slot.GetCurCharaId() == id ? slot.IsCharaShown() : slot.SetCharaTexture(id):
                return slot.FadeOut(line.GetSpeed(0.4f));
            case Chara_CommandType.Out:
                slot.DisableCharacter();
                break;
            case Chara_CommandType.Damage:
                // The shake runs on its own while the line waits only for the reddening.
                slot.ShakeCharacter(EventCharaItem.ShakeCharaType.Medium, keep: false);
                return slot.Redden();
            case Chara_CommandType.DeadEnemy or Chara_CommandType.DeadZako:
                return slot.FadeOut(command == Chara_CommandType.DeadEnemy ? 0.4f : 0.1f, EffectColorRed);
            case Chara_CommandType.DeadFriend:
                return PassAway(slot);
            case Chara_CommandType.Hide:
                // The character is put into the slot before its sprite is switched off, so it is
                // in place but unseen.
                slot.Hold(id);
                slot.SetCharaSpriteActive(false);
                break;
            case Chara_CommandType.Show:
                slot.ShowCharacter(id);
                break;
            case >= Chara_CommandType.SlideTo_L and <= Chara_CommandType.SlideTo_R:
                // The distance from SlideTo_L is used as the index, so the SlideTo commands must
                // keep the order of _charaItem. A slide to the figure's own slot ends at once.
                var target = _charaItem[command - Chara_CommandType.SlideTo_L];
                return target == slot ? null : Leave(slot, target.GetCharaPosX(), line.GetSpeed(0.3f), target);
            case Chara_CommandType.OutTo_L or Chara_CommandType.OutTo_R:
                return Leave(slot, command == Chara_CommandType.OutTo_L ? -OffStage : OffStage, line.GetSpeed(0.4f), null);
            case Chara_CommandType.InFrom_L or Chara_CommandType.InFrom_R:
                slot.ShowCharacter(id);
                // Starts off stage and ends at the slot: for a slot at x = -300, InFrom_L runs
                // from -900 + 300 = -600 to 0.
                return slot.TweenCharaPosition((command == Chara_CommandType.InFrom_L ? -OffStage : OffStage) - slot.GetCharaPosX(), 0, line.GetSpeed(0.4f));
            case Chara_CommandType.CharaColor:
                slot.SetConstColor(id, GetEditorFormatColor(line._dialog)?.WithAlpha(1));
                break;
            default:
                Move(slot, line, command);
                break;
        }
        return null;
    }

    /// <summary>Motions run on while the next lines play.</summary>
    static void Move(EventCharaItem slot, EventItem line, Chara_CommandType command)
    {
        // The first argument is skipped; the options below are looked for in the rest.
        var arguments = line.Arguments[1..];
        switch (command)
        {
            case Chara_CommandType.Shake_Random when arguments is ["end", ..]:
                slot.StopShakeCoroutines();
                break;
            case Chara_CommandType.Shake_Random:
                // "S" wins over "L", and without either the shake is medium. With "start" it is
                // kept up until a line with "end".
                var strength = arguments.Contains("S") ? EventCharaItem.ShakeCharaType.Small
                    : arguments.Contains("L") ? EventCharaItem.ShakeCharaType.Large : EventCharaItem.ShakeCharaType.Medium;
                slot.ShakeCharacter(strength, keep: arguments.Contains("start"));
                break;
            case Chara_CommandType.Tilt when arguments.Length == 0:
                // Without options the figure leans and comes back by itself; "in" and "out" as
                // separate lines let it stay tilted in between.
                slot.PlayCharaAnim(Incline, 1);
                slot.CrossFadeAnim(Incline + "_out_00");
                break;
            case Chara_CommandType.Tilt:
                slot.PlayCharaAnim(Incline + (arguments.Contains("out") ? "_out_00" : "_in_00"), line.GetSpeed(1));
                break;
            case Chara_CommandType.Hover when !arguments.Contains("start"):
                slot.ResetEffects();
                break;
            default:
                // JumpIn may come to an empty slot, so the character has to be shown before the
                // motion plays.
                if (command == Chara_CommandType.JumpIn)
                    slot.ShowCharacter(line._charaID);
                // A command that gets here needs an entry in CharaAnimNames, or the lookup throws.
                slot.PlayCharaAnim(CharaAnimNames[command], line.GetSpeed(command == Chara_CommandType.Hover ? 1 : 0));
                break;
        }
    }

    IEnumerator PassAway(EventCharaItem slot)
    {
        const float duration = 1.5f;
        // Started beside the figure's fade and with the same length, so that both end together. It
        // also sets the white that the FadeOut below takes up again.
        StartRoutine(FadeIn(Color.White, duration, FrontFadeDepth));
        yield return slot.FadeOut(duration);
        yield return FadeOut(0.2f, delay: FadeTime);
    }

    /// <param name="heir">The place that the figure takes; none when it leaves the stage.</param>
    static IEnumerator Leave(EventCharaItem slot, float x, float duration, EventCharaItem? heir)
    {
        // The tween takes an offset: from a slot at -300 to one at 300 it runs from 0 to 600.
        yield return slot.TweenCharaPosition(0, x - slot.GetCharaPosX(), duration);
        if (heir is not null && slot.GetCurCharaId() >= 0)
        {
            // The heir takes over after the slide has ended, when the figure has reached its
            // place. The id is read from the old slot, so this comes before that slot is disabled.
            heir.ShowCharacter(slot.GetCurCharaId());
            heir.ResetEffects();
        }
        slot.DisableCharacter();
    }
}
