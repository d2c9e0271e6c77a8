namespace Veylorn;

/// <summary>A record of past events: beside the dramas of each stands how the player did in it.</summary>
public abstract class EventRecordPage(string title, BOOK_TYPE bookType, PanelBookStory.Traits traits) : PanelBookStory(title, bookType, traits)
{
    [Ui] SceneObject _nullRankBox;
    [Ui] Label _txtResult;

    /// <param name="result">None for a player who took no part.</param>
    protected void SetResult(CoverResult? result)
    {
        _txtResult.Text = result is null ? "沒有參加紀錄" : $"{(result.point >= 0 ? $"{result.point}pt" : "")}　{(result.rank >= 1 ? $"第{result.rank}位" : "")}".Trim();
        _nullRankBox.Active = _txtResult.Text.Length > 0;
    }

    public override void HideLeftPages(bool hide)
    {
        base.HideLeftPages(hide);
        _nullRankBox.Active = _nullLeftPages!.Active && _txtResult.Text.Length > 0;
    }
}
