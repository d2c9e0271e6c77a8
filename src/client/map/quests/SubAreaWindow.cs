namespace Veylorn;

/// <summary>Lists the events of an event area or the continents of the open sea, and answers an index into that list, or -1.</summary>
public abstract class SubAreaWindow : AnswerWindow<int>
{
    [Ui] ScrollView _scrollView;
    [Ui] Grid _gridEventAreaItem;

    public void Initialize(SceneObject owner, IReadOnlyList<QuestDigest>? questList, IReadOnlyList<QuestGroup> dataList, int activeIndex)
    {
        foreach (var (i, info) in dataList.Index().Where(entry => Lists(entry.Item)))
        {
            var item = Resources.Instantiate<EventAreaItem>("2D/Prefab/Map/Ver3/Town/EventAreaItem", _gridEventAreaItem.Object)!;
            item.Object.Name = $"{i:D3}_EventAreaItem";
            item.Initialize(Object, info, i, i == activeIndex, isNew: questList?.Any(quest => info.IsEnableQuest(quest.quest_id) && quest.IsV3New(0)) == true);
        }
        _gridEventAreaItem.Reposition();
        _scrollView.ResetPosition();
    }

    public void OnTouchItem(int index) => Answer(index);
    public void OnTapBack() => Back();

    protected virtual bool Lists(QuestGroup subArea) => true;
    protected override void Back() => Answer(-1);
}
