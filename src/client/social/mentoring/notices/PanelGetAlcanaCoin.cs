namespace Veylorn;

/// <summary>The coins that a cheer or a word of thanks has earned.</summary>
public sealed class PanelGetAlcanaCoin : MentoringWindow
{
    [Ui] Label _labelTitle, _labelReward, _labelFriend;
    [Ui] CommonItemIcon _coin;

    /// <param name="isFriend">An offer of friendship went with it.</param>
    public void Initialize(string title, long value, bool isFriend)
    {
        var client = DataManager.teacher.clientData;
        (_labelTitle.Text, _labelReward.Text) = (title, $"{WkitFontColorTag.red}{value}枚{WkitFontColorTag.end}ゲット！");
        _labelFriend.Text = client.offer_err_type != 0 ? "（フレンド申請は上限だったため送れませんでした）" : "（フレンド申請を送りました！）";
        (client.offer_err_type, _labelFriend.Object.Active) = (0, isFriend);
        _coin.Initialize(TreasureKind.item, (int)ItemCode.ARCANA_COIN, null, null, forceAssignIconName: false);
    }
}
