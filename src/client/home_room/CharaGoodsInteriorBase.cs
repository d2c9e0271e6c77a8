/*
 * Gives furniture of this kind a name and four hooks that do nothing until a subclass overrides
 * them; the loading routine ends without a single wait.
 */
namespace Veylorn;

/// <summary>A piece of furniture that shows a character.</summary>
[Unbuilt("the character on it")]
public abstract class CharaGoodsInteriorBase : Component
{
    protected string _goodsName = "";

    public string GoodsName => _goodsName;

    public virtual void Initialize() { }
    public virtual void ClearAttr() { }
    public virtual void DestroyGoods() { }
    public virtual IEnumerator LoadDataCoroutine(int cid) { yield break; }
}
