/*
 * Fills the comment and both pictures from the character id in the record, then plays a jingle and
 * an entry clip that passes into a loop.
 */
namespace Veylorn;

/// <summary>Shows a character who steps forth in a new form.</summary>
public sealed class PanelExpansionPowerUpEffect : ExpansionEffectBase
{
    [Ui] Label _cutInComment;
    [Ui] Picture _bodyCharacter, _cutInCharacter;

    protected override void Initialize(DispExpansionAbility record)
    {
        _cutInComment.Text = record._verUpComment.WithLineBreaks();
        daExpansion.GetCharaBodyBundleName(record._verUpCharacterId, out var folder, out var name);
        _bodyCharacter.LoadTextureFromBundle(folder, name, Object);
        // This overwrites folder and name, so the body picture has to be requested before it.
        daExpansion.GetCharaCutInBundleName(record._verUpCharacterId, out folder, out name);
        _cutInCharacter.LoadTextureFromBundle(folder, name, Object);
    }

    protected override IEnumerator Present()
    {
        Sfx.Play("JINGLE_GUNKI_GET");
        yield return PlayClip("Panel_ExpansionEffectCharaGetIn_01", loop: "Panel_ExpansionEffectCharaGetLoop_01");
    }
}
