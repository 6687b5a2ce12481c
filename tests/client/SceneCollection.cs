using Xunit;

namespace tests;

/// <summary>Tests with the one scene. Some speed up every clock, which others would take for lost connections: they run alone.</summary>
[CollectionDefinition("scene", DisableParallelization = true)]
public class SceneCollection;
