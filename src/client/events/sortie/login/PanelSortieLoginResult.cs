namespace Veylorn;

/// <summary>The page for how the last sortie ended.</summary>
public sealed class PanelSortieLoginResult : SortieLoginPage
{
    [Ui] Label _labelPeriod, _labelTotalDamage, _labelRanking;
    [Ui] Picture _texEval;

    /// <summary>No answer of the server tells of a past sortie, so there is never anything to show.</summary>
    public bool InitResult() => false;

    public void Fill(string period, long totalDamage, int ranking, Texture? evaluation, Texture? navigator, string words)
    {
        (_labelPeriod.Text, _labelTotalDamage.Text, _labelRanking.Text, _labelDialog.Text) = (period, $"{totalDamage:N0}", $"第{ranking}名", words);
        (_texEval.Texture, _texChara.Texture) = (evaluation, navigator);
    }
}
