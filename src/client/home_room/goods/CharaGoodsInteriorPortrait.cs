/*
 * Frames a character's picture, or a ready-made model if one exists for this type and character.
 */
namespace Veylorn;

/// <summary>A character's picture in a frame. The second type can also show a buddy.</summary>
public sealed class CharaGoodsInteriorPortrait : CharaGoodsInteriorTexture
{
    [Ui(Optional = true)] SceneObject? _portraitModel, _portraitNode;

    int _portraitType = 1;

    public bool HaveBuddy => Target is { buddyId: > 0 } chara && DataManager.chara.get(chara.buddyId) is not null;

    protected override InteriorDefine.CharaGoodsType Kind => InteriorDefine.CharaGoodsType.Portrait1;
    protected override bool OffersBuddies => _portraitType == 2;

    public override GoodsType GetGoodsType() => GoodsType.Portrait;
    /// <summary>
    /// Character 100 needs both a known buddy and a picture with the id 102.
    /// </summary>
    public override bool IsSinglePortrait() => HaveBuddy && HasPicture(TargetCID + SinglePictureOffset);

    /// <summary>
    /// base.Show only makes the iterator here; its picture is not loaded unless ShowTemplateOr
    /// returns it.
    /// </summary>
    protected override IEnumerator Show(charaParameter? chara) =>
        ShowTemplateOr(base.Show(chara), $"Portrait{_portraitType:D3}_{TargetCID:D5}", _portraitModel, _portraitNode);
}
