namespace Veylorn;

[Unbuilt("which dramas are due and which were read")]
public sealed partial class MasterSpDramaData
{
    public SpDramaData[]? sp_drama_list { get; init; }
}
