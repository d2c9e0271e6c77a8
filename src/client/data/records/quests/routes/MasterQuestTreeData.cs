namespace Veylorn;

/// <summary>The cells of the story chart, in the table's order.</summary>
public sealed class MasterQuestTreeData(QuestTreeData[] cells)
{
    public QuestTreeData[] quest_tree => cells;

    IEnumerable<QuestTreeData> ReleasedCells => cells.Where(data => data.story <= daQuestTree.V3_LAST_STORY_NO);

    /// <summary>The hero's cell with the quest; without a quest the cell of the hero's next delivery.</summary>
    public QuestTreeData? GetData(int hero_id, int quest_id) =>
        quest_id < 1 ? GetNextDeliverData(hero_id) : cells.FirstOrDefault(data => data.HasQuestID(quest_id) && data.IsOf(hero_id));

    public QuestTreeData? GetNextDeliverData(int hero_id) => cells.FirstOrDefault(data => data.IsNextDelivery && data.IsOf(hero_id));

    public QuestTreeData[] GetDataList(int area_id, int cell) => [.. cells.Where(data => data.area_id == area_id && data.cell == cell)];
    public QuestTreeData? GetData(int area_id, int cell, int hero_id) => GetDataList(area_id, cell).FirstOrDefault(data => data.hero_id == hero_id);
    public QuestTreeData? GetTreeData(int cell) => cells.FirstOrDefault(data => data.cell == cell);

    /// <summary>The columns that the row uses.</summary>
    public List<int> GetAreaList(int cell) => [.. cells.Where(data => data.cell == cell).Select(data => data.area_id).Distinct()];

    /// <summary>The columns to which the row's stories lead.</summary>
    public List<int> GetNextAreaList(int cell) =>
        [.. cells.Where(data => data.cell == cell).Select(data => data.GetNextTreeData()).OfType<QuestTreeData>().Select(next => next.area_id).Distinct()];

    public QuestTreeData? GetCellMaxData() => ReleasedCells.MaxBy(data => data.cell);
    public int GetCellMax() => Enumerable.Range(0, daQuestTree.COLS_NUM).Max(GetCellMax);
    public int GetCellMax(int area_id) => ReleasedCells.Where(data => data.area_id == area_id).Select(data => data.cell).Append(0).Max();
    public int GetLastUpdate() => cells.Select(data => data.update_time).Append(0).Max();

    /// <summary>The greatest story, but the first one that reaches the end of the main line stops the search.</summary>
    public int GetStoryMax()
    {
        var max = 0;
        foreach (var data in cells.Where(data => data.story > max))
        {
            max = data.story;
            if (max >= daQuestTree.V3_LAST_STORY_NO)
                break;
        }
        return max;
    }
}
