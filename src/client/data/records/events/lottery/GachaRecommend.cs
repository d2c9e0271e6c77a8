namespace Veylorn;

/// <summary>The characters that the last draw recommends.</summary>
public sealed class GachaRecommend
{
    public int[]? regend_cids;

    public void Clear() => regend_cids = null;

    public bool IsRecommend(int charaId) => regend_cids?.Contains(charaId) ?? false;
}
