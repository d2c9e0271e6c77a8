namespace Veylorn;

/// <summary>A batch of favor entries as the server sends it.</summary>
public sealed class daCharaFavorLv_J
{
    public CharaFavorParameter?[]? data;

    /// <summary>Replaces the store's entries.</summary>
    public void ToObject(daCharaFavorLv obj) => obj.Replace(data);
}
