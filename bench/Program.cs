using BenchmarkDotNet.Running;

namespace Veylorn.Bench;

/// <summary>Run one with <c>dotnet run -c Release --project bench -- --filter *MasterListBench*</c>.</summary>
public static class Program
{
    public static void Main(string[] args) => BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
}
