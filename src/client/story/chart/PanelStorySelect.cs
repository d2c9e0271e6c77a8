/*
 * Shows the current chapter as a label and drops down a list of all chapters, which is built on
 * the first touch and kept for later ones. An active _touchBlock is what marks the list as open:
 * it is set once the list comes in and cleared by a choice or a close. A choice goes to the map,
 * and the label changes when SetStoryLabel is called.
 */
namespace Veylorn;

/// <summary>Names the chapter in view, and drops down the list of all.</summary>
public sealed class PanelStorySelect : Component
{
    [Ui] Label _labelStory;
    [Ui] SceneObject _touchBlock, _nullCommonSelectList;

    PanelCommonSelectList? _panelCommonSelectList;
    int _currentStory = 1;

    public bool IsDispWindow => _touchBlock.Active;

    PanelStoryChart Chart => Object.GetAbove<PanelStoryChart>()!;
    PanelChartMap Map => Chart.Object.GetBelow<PanelChartMap>()!;

    public void SetStoryLabel(int story)
    {
        if (story != _currentStory)
            _labelStory.Text = $"第{_currentStory = story}章";
    }

    void OnTouchButton()
    {
        // With no list yet the comparison is null != false, so the first touch passes; later
        // touches wait for the tween to end. OntTouchClose tests against true instead, so there a
        // missing list means nothing to close.
        if (!Chart.IsDispWindow && _panelCommonSelectList?.IsTweenEnd() != false)
            BringSelectList();
    }

    void BringSelectList()
    {
        Sfx.Play("SE_TOUCH");
        Map.ResetPress();
        var list = _panelCommonSelectList ??= CreateList();
        list.SetSelected(_currentStory - 1);
        list.BringIn();
        _touchBlock.Active = true;
    }

    PanelCommonSelectList CreateList()
    {
        var list = Resources.Instantiate<PanelCommonSelectList>("2D/Prefab/Common/Ver3/Panel_CommonSelectList", _nullCommonSelectList)!;
        list.InitSelectPanel(Object, nameof(SelectList), width: 370, depth: 16);
        list.SetPanelDepth(1000);
        list.CreatePartySelectList([.. Enumerable.Range(1, DataManager.questTree.masterData.GetStoryMax()).Select(story => $"第{story}章")], _currentStory - 1);
        return list;
    }

    void SelectList(int index)
    {
        _touchBlock.Active = false;
        // List rows count from 0 and chapters from 1, so row 2 selects chapter 3.
        Map.SelectStory(index + 1);
    }

    void OntTouchClose()
    {
        if (_panelCommonSelectList?.IsTweenEnd() != true)
            return;
        _panelCommonSelectList.Dismiss();
        _touchBlock.Active = false;
    }

    protected override void OnFrame()
    {
        if (IsDispWindow && SequenceManager.PollBackButton(ignoreBlockFlag: true))
            OntTouchClose();
    }
}
