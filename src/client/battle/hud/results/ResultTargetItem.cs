namespace Veylorn;

/// <summary>One row of an event's result: so many enemies of a type gave so many points.</summary>
public sealed class ResultTargetItem : Component
{
    [Ui] Picture _targetItemIcon;
    [Ui] Label _defeatNum, _getNum;
    [Ui] Sprite _infoIcon;

    /// <summary>The words for normal and for rare enemies.</summary>
    [Ui] SceneObject[] _nullTargetType;

    /// <summary>None outside an event that has such points.</summary>
    public static string? IconOf(int pointId) =>
        DataManager.gameinfo.cover?.point_list?.GetIcon(pointId, CoverPoint.IconSize.Size_S) is { Length: > 0 } icon ? icon : null;

    public void Initialize(int id, int num, int val, bool rare)
    {
        (_defeatNum.Text, _getNum.Text, _infoIcon.SpriteName) = ($"x{num}", $"{val}pt 獲得", TargetInfo.IconOf(rare));
        (_nullTargetType[0].Active, _nullTargetType[1].Active) = (!rare, rare);
        _targetItemIcon.LoadTextureFromBundle("MopUp", IconOf(id) ?? "", Object);
    }
}
