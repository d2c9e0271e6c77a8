namespace Veylorn;

/// <summary>The icons of characters on the book's right page, three to a line.</summary>
public sealed class PanelArcanaScenarioList : Component
{
    const int LinesInView = 3;

    [Ui] CardResourceManager _texManager;
    [Ui] UIEndlessGrid _charaListPanel;
    [Ui] ScenarioAutoScrollButton _autoScrollBtn;
    [Ui] SceneObject _empty, _nullScrollBar;

    List<(string Label, charaParameter[] Charas)> _dispInfoList = [];

    /// <summary>Everybody who can be met.</summary>
    public static List<charaParameter> CreateAllCharaData() =>
        DataManager.chara.CreateAllCharaList(useHideFrameCheck: true).FindAll(static chara => !chara.is_enemy && chara.place >= 0 && !chara.IsBuddy());

    /// <summary>How many of them the player has, and how many they are.</summary>
    public static string CountText(List<charaParameter> charas) => $"{charas.Count(static chara => DataManager.user.player!.IsOwnedCard(chara.cid))}/{charas.Count}";

    /// <param name="heading">Each heading begins a line; empty for none.</param>
    public void CreateCharaDispList(IEnumerable<charaParameter> charas, Func<charaParameter, string> heading, PanelScenario viewer)
    {
        _dispInfoList = charas.GroupBy(heading)
            .SelectMany(static home => home.Chunk(ArcanaScenarioLine.Columns).Select((some, index) => (Label: index == 0 ? home.Key : "", Charas: some))).ToList();
        (_empty.Active, _nullScrollBar.Active) = (_dispInfoList.Count == 0, _dispInfoList.Count >= LinesInView);
        _autoScrollBtn.ResetScrollDirection();
        _charaListPanel.Show<ArcanaScenarioLine>(_dispInfoList.Count,
            (line, index) => line.Show(_dispInfoList[index].Label, _dispInfoList[index].Charas, _texManager, OnSelectedItem));

        void OnSelectedItem(int cid) => viewer.SetCharaInfo(CardInfo.CreateEmptyCardInfo(cid));
    }
}
