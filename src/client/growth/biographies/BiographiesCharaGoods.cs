/*
 * Shows one button for each kind of goods and passes taps on to the callbacks given to Initialize,
 * which must run before SetData has buttons to update.
 */
namespace Veylorn;

/// <summary>The part of a biography that lists the chosen version's four goods.</summary>
public sealed class BiographiesCharaGoods : Component
{
    [Ui] Grid _reciveGoodsGrid;
    [Ui] Button _reciveAllGoodsButton;

    readonly List<CharaGoodsReleaseButton> _goodsReleaseButtonList = [];
    Action? _allReceiveCallback, _previewCallback;

    public void Initialize(Action<InteriorDefine.CharaGoodsType> receive, Action receiveAll, Action preview)
    {
        (_allReceiveCallback, _previewCallback) = (receiveAll, preview);
        _goodsReleaseButtonList.Resize((int)InteriorDefine.CharaGoodsType.Max, "2D/Prefab/Biographies/Button_CharaGoods", _reciveGoodsGrid.Object);
        // A button's position in the list is its kind, so the order follows the enum.
        foreach (var (kind, button) in _goodsReleaseButtonList.Index())
            button.Initialize((InteriorDefine.CharaGoodsType)kind, receive);
        _reciveGoodsGrid.Reposition();
    }

    /// <summary>
    /// The buttons describe the chosen version, but the button for receiving all looks at the whole
    /// list. It can be enabled while the chosen version has nothing to receive.
    /// </summary>
    public void SetData(charaParameter? version, List<daGroupExpansion.OwnCharaPair> versions)
    {
        foreach (var button in _goodsReleaseButtonList)
            button.UpdateInfo(version);
        _reciveAllGoodsButton.IsEnabled = versions.Exists(pair => pair.CharaParam.GetReceivableCharaGoodsNum() > 0);
    }

    void OnTapReceiveAllGoods() => _allReceiveCallback?.Invoke();
    void OnTapPreview() => _previewCallback?.Invoke();
}
