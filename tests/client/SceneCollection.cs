using Xunit;

namespace tests;

/// <summary>Tests with the one scene. Some speed up every clock, which others would take for lost connections: they run alone.</summary>
[CollectionDefinition("scene", DisableParallelization = true)]
[Trait("scene", "parts")]
public class SceneCollection;

/// <summary>The same with a player at his tables; a collection of its own, because a second process can run it meanwhile.</summary>
[CollectionDefinition("client", DisableParallelization = true)]
[Trait("scene", "client")]
public class ClientCollection;

/// <summary>And with a server elsewhere, for a third process.</summary>
[CollectionDefinition("online", DisableParallelization = true)]
[Trait("scene", "online")]
public class OnlineCollection;
