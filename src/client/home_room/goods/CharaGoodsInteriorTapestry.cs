namespace Veylorn;

/// <summary>A character's picture on a hanging cloth. One who can turn invisible may be shown as faint as that.</summary>
public sealed class CharaGoodsInteriorTapestry : CharaGoodsInteriorTexture
{
    [Ui(Optional = true)] SceneObject? _tapestryModel, _tapestryNode;

    string Template => $"Tapestry_{TargetCID:D5}";

    protected override InteriorDefine.CharaGoodsType Kind => InteriorDefine.CharaGoodsType.Tapestry;

    public override GoodsType GetGoodsType() => GoodsType.Tapestry;
    public override bool IsInvisibleGoods() => !HeadquartersInteriorLoader.Exists(Template) && IsInvisibleCharactorGoods(TargetCID);

    public void ChangeTransTexture(bool isTranslucent) => _targetMaterial?.Color = _targetMaterial.Color.WithAlpha(isTranslucent ? Faint : 1);

    protected override IEnumerator Show(charaParameter? chara)
    {
        ChangeTransTexture(IsAttrFlag(GoodsAttr.kInvisible) && IsInvisibleGoods());
        return ShowTemplateOr(base.Show(chara), Template, _tapestryModel, _tapestryNode);
    }
}
