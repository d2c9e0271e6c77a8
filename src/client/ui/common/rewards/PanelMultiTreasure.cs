/*
 * Runs the presentation as a chain of steps, of which OnFrame carries out one per frame. The usual
 * showing creates the boxes, waits, creates the list and waits again; the special one creates the
 * list at once and waits for FinishFade. The waiting steps have no case in OnFrame: they end when
 * a box or the list sends OnTreasureBoxEnd, OnItemListNormalEnd or OnItemListSpecialEnd to this
 * object. Initialize has to come first, since it reads the rewards and sets the first step.
 */
namespace Veylorn;

/// <summary>Presents many rewards at once: a box for each rank opens, and then all rewards fall into a list.</summary>
public sealed class PanelMultiTreasure : Component
{
    /// <summary>
    /// The order counts: IsAnimationEnd takes End and whatever follows it as finished, so new steps
    /// belong before End.
    /// </summary>
    public enum Sequense
    {
        None, TreasureBoxStart, TreasureBoxWait, ItemListNormalStart, ItemListNormalWait,
        ItemListSpecialInit, ItemListSpecialWaitFade, ItemListSpecialStart, ItemListSpecialWait, End, Max,
    }

    public const int SCREEN_WIDTH = 960, BOX_OFFSET = 70;
    const int SpreadOfTwo = 50;

    [Ui] SceneObject _nullPanelMultiTreasureBox, _nullPanelTreasureItemList, _nullGet;
    [Ui] Tween _tween;

    PanelTreasureItemList? _panelTreasureItemList;
    PanelMultiTreasureBox? _panelMultiTreasureBox;
    IReadOnlyList<ItemDetail> _itemDetailList = [];
    /// <summary>By the rank of the box.</summary>
    ILookup<int, ItemDetail>? _itemDetailList_Type;
    /// <summary>
    /// Counts the different ranks, not the rewards.
    /// </summary>
    int _treasureBoxNum;
    Sequense _seq;

    /// <param name="isSpecial">The second showing, with the special rewards after a fade.</param>
    public void Initialize(bool isSpecial)
    {
        _itemDetailList = DataManager.reward._itemDetailList;
        // Values below 1 join rank 1, and those from Max on get no box, though the list still
        // shows them. Rewards with the values 1, 1 and 3 make two boxes.
        _itemDetailList_Type = _itemDetailList.Where(reward => reward.treasure < TreasureType.Max).ToLookup(reward => Math.Max(1, (int)reward.treasure));
        _treasureBoxNum = _itemDetailList_Type.Count;
        _nullGet.Active = !isSpecial;
        SetSequence(isSpecial ? Sequense.ItemListSpecialInit : Sequense.TreasureBoxStart);
    }

    public bool IsAnimationEnd() => _seq >= Sequense.End;
    /// <summary>
    /// Without a list there is nothing to wait for, so that counts as ready.
    /// </summary>
    public bool IsTextureReady() => !_panelTreasureItemList || _panelTreasureItemList.isTexutureReady();
    /// <summary>
    /// Call it only after the list exists. This jumps straight to the step that tells the list to
    /// go on, and the list is not created there.
    /// </summary>
    public void FinishFade() => SetSequence(Sequense.ItemListSpecialStart);
    public void SetSequence(Sequense seq) => _seq = seq;

    // All boxes end in one frame; the list is made once.
    public void OnTreasureBoxEnd() => SetSequence(Sequense.ItemListNormalStart);
    public void OnItemListNormalEnd() => SetSequence(Sequense.End);
    public void OnItemListSpecialEnd() => SetSequence(Sequense.End);

    protected override void OnFrame()
    {
        switch (_seq)
        {
            case Sequense.TreasureBoxStart:
                CreateBoxes();
                _tween.PlayForward();
                // Rewards of other ranks have no box; without any, nobody would report the boxes' end.
                SetSequence(_treasureBoxNum > 0 ? Sequense.TreasureBoxWait : Sequense.ItemListNormalStart);
                break;
            case Sequense.ItemListNormalStart:
                CreateList(isSpecial: false);
                // The delay is meant for the way in only; the way back starts at once.
                _tween.Delay = 0;
                _tween.PlayReverse();
                SetSequence(Sequense.ItemListNormalWait);
                break;
            case Sequense.ItemListSpecialInit:
                CreateList(isSpecial: true);
                SetSequence(Sequense.ItemListSpecialWaitFade);
                break;
            case Sequense.ItemListSpecialStart:
                _panelTreasureItemList?.FinishFade();
                SetSequence(Sequense.ItemListSpecialWait);
                break;
        }
    }

    void CreateBoxes()
    {
        // The best of three stands in the middle.
        var ranks = _treasureBoxNum == 3 ? [1, 3, 2] : _itemDetailList_Type!.Select(box => box.Key).Order().ToArray();
        // The index is the place from the left, the rank says which rewards go there.
        for (var i = 0; i < ranks.Length; i++)
            CreateBox(i, [.. _itemDetailList_Type![ranks[i]]]);
    }

    void CreateBox(int index, ItemDetail[] rewards)
    {
        _panelMultiTreasureBox = Resources.Instantiate<PanelMultiTreasureBox>("2D/Prefab/Common/Panel_MultiTreasureBox", _nullPanelMultiTreasureBox);
        if (!_panelMultiTreasureBox)
            return;
        var at = _panelMultiTreasureBox.Object;
        // Shares the width out evenly around 0. Three boxes stand at -240, 0 and 240, with the
        // middle one 70 higher and the others 70 lower. Two would stand at -160 and 160, and the
        // extra 50 moves them to -210 and 210. A single box stands at 0.
        at.LocalX = SCREEN_WIDTH / (_treasureBoxNum + 1) * (index + 1) - SCREEN_WIDTH / 2;
        if (_treasureBoxNum == 2)
            at.LocalX += index == 0 ? -SpreadOfTwo : SpreadOfTwo;
        else if (_treasureBoxNum == 3)
            at.LocalY += index == 1 ? BOX_OFFSET : -BOX_OFFSET;
        // Only the first box gets the sound, as they all open at the same time.
        _panelMultiTreasureBox.Initialize(Object, rewards, _treasureBoxNum, isSound: index == 0);
    }

    void CreateList(bool isSpecial)
    {
        _panelTreasureItemList = Resources.Instantiate<PanelTreasureItemList>("2D/Prefab/Common/Panel_TreasureItemList", _nullPanelTreasureItemList);
        _panelTreasureItemList?.Initialize(Object, _itemDetailList, isSpecial);
    }
}
