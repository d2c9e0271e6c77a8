/*
 * Fills one row from an offer and keeps its countdown current. Initialize comes first, because
 * UpdateTimeLeft and both click handlers read the offer it stores. Clicks do nothing here
 * themselves: they go to the parent as messages carrying the offer or its link.
 */
namespace Veylorn;

/// <summary>An offer's row in the item shop.</summary>
public sealed class ShopListItem : Component
{
    const string None = "----";

    [Ui] Sprite _itemSprite;
    [Ui] Picture _itemTexture;
    [Ui] Label _itemTitle, _itemText, _itemPeriod, _itemRemain, _itemPrice;
    [Ui] SceneObject _nullNewIcon, _nullDetailBtn;

    SceneObject _parentObject;
    ShopItemDesc _itemDesc;
    int _toldAt;

    /// <summary>The server names either a sprite or one of its own pictures. For a name that is neither, the template's stays.</summary>
    public static void ShowIcon(Sprite sprite, Picture picture, string name)
    {
        if (picture.LoadTextureFromBundle("Shop", name))
            sprite.Object.Active = false;
        else if (name != "" && sprite.Atlas?.Has(name) == true)
            sprite.SpriteName = name;
    }

    public void Initialize(int idx, ShopItemDesc desc, SceneObject parent)
    {
        (Object.Name, _itemDesc, _parentObject) = ($"ShopListItem_{idx:D3}", desc, parent);
        ShowIcon(_itemSprite, _itemTexture, desc.img);
        (_itemTitle.Text, _itemText.Text, _itemPeriod.Text) = (desc.title, desc.text.Replace("\\n", "\n"), None);
        // A limit below 1 means no limit and shows the dashes; a limit of 5 with 2 bought shows 3.
        _itemRemain.Text = desc.limit < 1 ? None : $"剩餘{desc.limit - desc.bought}個";
        _itemPrice.Text = desc.price < 1 ? None : $"{desc.price}個";
        (_nullNewIcon.Active, _nullDetailBtn.Active) = (desc is { start: >= 0, end: >= 0 } && desc.enable(), desc.url != "");
        UpdateTimeLeft();
    }

    /// <returns>False once the offer is over.</returns>
    public bool UpdateTimeLeft()
    {
        // A negative end means no deadline, so the dashes stay and the row never reports itself
        // over.
        if (_itemDesc.end < 0)
            return true;
        var now = DataManager.getServerTime();
        // The text is rebuilt only when the server time has moved since the last call.
        if (_toldAt != now)
            (_toldAt, _itemPeriod.Text) = (now, DataManager.getDiffTime(_itemDesc.end, isFuture: true, ato: true));
        // The end itself still counts: with an end of 100, 100 gives true and 101 false.
        return now <= _itemDesc.end;
    }

    void OnClickItem() => _parentObject.Send("OnSelectItem", _itemDesc);
    void OnClickDetailBtn() => _parentObject.Send("OnSelectDetail", _itemDesc.url);
}
