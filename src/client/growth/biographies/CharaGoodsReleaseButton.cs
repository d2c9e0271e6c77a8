/*
 * Shows one kind of goods for a version, as received, ready to receive or still locked. Initialize
 * fixes the kind, which UpdateInfo needs to ask the version about it.
 */
namespace Veylorn;

/// <summary>One kind of goods, with the button that fetches it or tells what it asks for.</summary>
public sealed class CharaGoodsReleaseButton : Component
{
    [Ui] Label _nameLabel, _buttonLabel;
    [Ui] Sprite _icon;
    [Ui] Button _receiveButton;

    InteriorDefine.CharaGoodsType _kind;
    Action<InteriorDefine.CharaGoodsType>? _receiveCallback;

    public void Initialize(InteriorDefine.CharaGoodsType kind, Action<InteriorDefine.CharaGoodsType> receiveCallback)
    {
        (_kind, _receiveCallback, Object.Name) = (kind, receiveCallback, $"Button_CharaGoods_{(int)kind:D2}");
        (_nameLabel.Text, _icon.SpriteName) = (InteriorDefine.CharaGoodsTypeName[(int)kind], $"Goods_Icon_{(int)kind}");
    }

    /// <summary>
    /// Received goods disable the button. Goods not received keep it enabled even if the condition
    /// is unmet, since a tap then serves to look the condition up; it is lit only when they can be
    /// fetched. A null version leaves the last display as it was.
    /// </summary>
    public void UpdateInfo(charaParameter? version)
    {
        if (version is null)
            return;
        var (isReceived, isMet) = (version.IsGoodsOwned((int)_kind), version.IsGoodsConditionCleared((int)_kind));
        (_receiveButton.IsEnabled, _buttonLabel.Text) = (!isReceived, isReceived ? "已獲得" : isMet ? "領取" : "條件確認");
        _receiveButton.SetLit(isMet && !isReceived);
    }

    void OnTapReceiveCharaGoods() => _receiveCallback?.Invoke(_kind);
}
