/*
 * Copies the record's texts into its labels, then chooses between two clip sequences by whether
 * the level index is 0. The base class supplies the clip playing.
 */
namespace Veylorn;

/// <summary>Shows the skill that was released, or that has risen a level.</summary>
public sealed class PanelExpansionEffect : ExpansionEffectBase
{
    [Ui] Label _title, _level, _message;

    bool _isFirstLevel;

    /// <summary>
    /// _lvIndex counts from 0, so index 2 is shown as level 3, and index 0 means a new skill.
    /// </summary>
    protected override void Initialize(DispExpansionAbility record) =>
        (_isFirstLevel, _title.Text, _level.Text, _message.Text) = (record._lvIndex == 0, record.Title, $"{record._lvIndex + 1}", record.Detail);

    protected override IEnumerator Present() => _isFirstLevel ? NewAbility() : LvUp();

    IEnumerator NewAbility()
    {
        Sfx.Play("SE_GUNKI_KAIHOU");
        yield return PlayClip("Panel_ExpansionEffectTextIn_01");
        yield return PlayClip("Panel_ExpansionEffectIn_01", loop: "Panel_ExpansionEffectLoop_01");
    }

    IEnumerator LvUp()
    {
        Sfx.Play("JINGLE_GUNKI_LEVEL_UP");
        yield return PlayClip("Panel_ExpansionEffectIn_02", loop: "Panel_ExpansionEffectLoop_02");
    }
}
