namespace Veylorn;

// What the window shows over its list. Each is a routine that ends when the player has seen it.
public sealed partial class PanelMissionWindow
{
    const string Sent = "過關獎勵已送至禮物箱！";

    public IEnumerator ShowRewardGetDialog(List<ItemDetail> items) => ShowEffect(PanelGetItem.Type.Get1, items, items.Count > 1 ? $"{items.Count}件的{Sent}" : Sent);

    /// <summary>The bonus for three daily missions. The server pays the same; it only says how often.</summary>
    public IEnumerator ShowTripleRewardGetDialog(int count) => ShowEffect(PanelGetItem.Type.Get2, Bonuses(count, TreasureKind.stone, id: 0, val: 1),
        count > 1 ? $"{count}件的3個達成報酬已送到禮物箱中！" : "3個達成報酬已送到禮物箱中！");

    /// <summary>The bonus for all weekly missions.</summary>
    public IEnumerator ShowAllRewardGetDialog(int count) => ShowEffect(PanelGetItem.Type.Get2, Bonuses(count, TreasureKind.item, id: 20, val: 500),
        count > 1 ? $"{count}件的全達成獎勵已送至禮物箱！" : "全達成獎勵已送至禮物箱！");

    public IEnumerator CheckPresentBoxRecommend(Action<bool> callback)
    {
        var dialog = PresentCommonUtil.ShowBoxOverflowWarning(callback, PresentCommonUtil.CheckBoxSizeType.Before_MissionReward, _nullCommonDialog, overWebWindow: false);
        yield return Wait.For(() => !dialog);
    }

    public IEnumerator ShowErrorDialog(string txt)
    {
        var dialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog);
        dialog?.SetCommonDialog(_ =>
        {
            Sfx.Play("SE_FIX");
            dialog.Dismiss(true);
        }, PanelCommonDialog.TitleType.None, "", txt, okButton: true, cancelButton: false);
        yield return Wait.For(() => !dialog);
    }

    /// <summary>The first way into the third story begins with a film, so the player is asked.</summary>
    public void ShowFirstVer3(int areaId, int placeId, int questId)
    {
        if (PanelCommonDialog.CreateCommonDialog(_nullCommonDialog) is not { } dialog)
            return;
        SequenceManager.ShowFirstVer3(yes =>
        {
            Sfx.Play("SE_TOUCH");
            if (yes)
                SequenceManager.GoToPlace(areaId, placeId, questId);
            dialog.Dismiss(true);
        }, dialog, isCharaQuest: false);
    }

    static List<ItemDetail> Bonuses(int count, TreasureKind kind, int id, int val) =>
        [.. Enumerable.Repeat(new ItemDetail { treasure = TreasureType.Silver, type = kind, id = id, val = val, special = true }, Math.Max(count, 0))];

    IEnumerator ShowEffect(PanelGetItem.Type type, List<ItemDetail> items, string message)
    {
        if (items.Count == 0 || PanelGetItem.Create(_nullEffect, type, isMultiple: items.Count > 1) is not { } effect)
            yield break;
        if (items is [var only])
            effect.InitEffect(only, message);
        else
            effect.InitEffect(items, message);
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }
}
