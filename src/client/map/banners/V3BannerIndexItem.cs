namespace Veylorn;

/// <summary>The dot of one banner under the strip.</summary>
public sealed class V3BannerIndexItem : Component
{
    [Ui] SceneObject[] _nullSprite;

    public void Initialize(bool current) => (_nullSprite[0].Active, _nullSprite[1].Active) = (current, !current);
}
