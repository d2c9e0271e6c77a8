/*
 * Plays the full-screen effect for a released level from start to tap. Create picks the prefab by
 * the kind of entry, and Play, run as a coroutine, fills in texts and pictures, waits for the
 * textures, lifts the cover, plays the sound and clip, and then waits for OnTapScreen to set the
 * shared flag.
 */
using System.Collections;

namespace Veylorn;

/// <summary>What fills the screen after a release: the skill that rose, or the character who steps forth in a new form.</summary>
public sealed class ExpansionEffect : Component
{
    const float PromptDelay = 0.2f;

    [Ui] Picture _background, _character;
    [Ui] ClipPlayer _animation;
    [Ui] Label _message;
    /// <summary>
    /// Either prefab may lack some of these, so Play reaches them only through null checks.
    /// </summary>
    [Ui(Optional = true)] Label? _title, _level;
    [Ui(Optional = true)] Picture? _bodyCharacter, _cutInCharacter;

    bool _isTouch;

    public static ExpansionEffect Create(SceneObject parent, DispExpansionAbility record) => Resources.Instantiate<ExpansionEffect>(
        record.Entry.IsGetArcanaSkill() ? "2D/Prefab/Expansion/Panel_ExpansionCharaGetEffect" : "2D/Prefab/Expansion/Panel_ExpansionEffect", parent)!;

    /// <summary>Lifts the screen's cover once its pictures are there, and ends with the player's tap.</summary>
    public IEnumerator Play(DispExpansionAbility record)
    {
        // The record's _lvIndex is taken as the level being celebrated: 0 plays the unlocking, 1
        // shows level 2 and plays the level-up. Level must exist here, or Play fails at once.
        var (isCard, isFirst, granted) = (record.Entry.IsGetArcanaSkill(), record._lvIndex == 0, record.Level!.cid);
        _title?.Text = record.Title;
        _level?.Text = $"{record._lvIndex + 1}";
        _message.Text = isCard ? record.Level.text.WithLineBreaks() : record.Detail;
        daExpansion.GetCharaBodyBundleName(granted, out var folder, out var name);
        _bodyCharacter?.LoadTextureFromBundle(folder, name, Object);
        daExpansion.GetCharaCutInBundleName(granted, out folder, out name);
        _cutInCharacter?.LoadTextureFromBundle(folder, name, Object);
        // These show the character whose entry it is, not the granted one; the id is padded to
        // five digits, so 123 ends in 00123.
        AssetWait<Texture> background = new(daExpansion.ExpansionBundlePath, "ExpansionEffectBg_01"), whole = new("Trimmed_Whole", $"cha_2d_whole_{record._charaId:D5}");
        yield return background;
        yield return whole;
        (_background.Texture, _character.Texture) = (background.Asset, whole.Asset);

        // Comes after both textures are assigned, or the player would see empty pictures as the
        // cover lifts.
        SequenceManager.FinishTransition();
        SoundManager.GetSePlayer().PlaySE(isCard ? "JINGLE_GUNKI_GET" : isFirst ? "SE_GUNKI_KAIHOU" : "JINGLE_GUNKI_LEVEL_UP");
        _animation.Play(isCard ? "Panel_ExpansionEffectCharaGetIn_01" : isFirst ? "Panel_ExpansionEffectIn_01" : "Panel_ExpansionEffectIn_02");
        yield return Wait.For(() => !_animation.IsPlaying());
        yield return Wait.Seconds(PromptDelay);
        SequenceManager.ShowTouchPlease(true);
        // Cleared only now, so a tap made during the animation does not end the effect early.
        _isTouch = false;
        yield return Wait.For(() => _isTouch);
        SequenceManager.ShowTouchPlease(false);
    }

    void OnTapScreen() => _isTouch = true;
}
