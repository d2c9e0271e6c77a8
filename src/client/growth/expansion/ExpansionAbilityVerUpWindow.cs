/*
 * Presents the card that an entry grants, with a note that depends on whether it has already been
 * obtained. Initialize fills it from the record, which is kept so that a tap can ask
 * PanelExpansionTop to play the effect for the same entry.
 */
namespace Veylorn;

/// <summary>The card that an entry grants: a silhouette until it is obtained.</summary>
public sealed class ExpansionAbilityVerUpWindow : ExpansionWindow
{
    const float Silhouette = 40 / 255f;

    [Ui] Picture _character;
    [Ui] Label _note;

    DispExpansionAbility _record = new();
    /// <summary>
    /// Stored inverted, so that the default false leaves the back key working.
    /// </summary>
    bool _blockBackKey;

    protected override bool TakesBackKey => !_blockBackKey;

    public void SetBackKeyEnable(bool enable) => _blockBackKey = !enable;

    public void Initialize(DispExpansionAbility record)
    {
        _record = record;
        // An id of 0 or less means that no card is granted; note and picture then stay untouched.
        if (record._verUpCharacterId is not (> 0 and var granted))
            return;
        _note.Text = record._limited ? $"{LabelOf(granted)}已曾獲得。" : $"獲得新的{LabelOf(granted)}了。\n{LabelOf(record._charaId)}已被留存。";
        _character.Color = record._limited ? Color.White : new(Silhouette, Silhouette, Silhouette);
        daCharacter.GetCharaWholeBundleName(granted, out var folder, out var picture);
        _character.LoadTextureFromBundle(folder, picture, Object);
    }

    void OnTapPlayEffect() => Object.GetAbove<PanelExpansionTop>()?.CallPlayEffect(_record);

    static string LabelOf(int charaId) => DataManager.chara.get(charaId) is { } chara ? $"{CharaInfo._rarityTxt[chara.rarity]}「{chara.title} {chara.name}」" : "";
}
