namespace Veylorn;

/// <summary>The top of the information screen's template.</summary>
public sealed class CharaInfoHead : Component
{
    [Ui] SceneObject _nullCharaInfo;

    public CharaInfo? GetCharaInfo() => _nullCharaInfo.Get<CharaInfo>();
    public CharaInfoObjPlaces? GetCharaInfoObjPlaces() => _nullCharaInfo.Get<CharaInfoObjPlaces>();
}
